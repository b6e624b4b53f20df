using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place where everybody and everything can simply be: a hollow in a tree, a cloud, a basket.</summary>
public sealed class IdleSpot : MixedSpot
{
    /// <summary>Here all of them stand, one before the other ...</summary>
    public SceneObject? idlePoint;

    /// <summary>... or in this box, each where it was put down.</summary>
    public BoxCollider? idleSpace;

    public bool allowSpirit = true;
    public AllowMode allowSpiritMode;
    public List<SpiritType> customAllowSpiritTypes = [];
    public List<SpiritData> customAllowSpirits = [];
    public Vector2 maxSpiritSize = new(200);

    protected override SceneObject? Point => idlePoint;
    protected override BoxCollider? Space => idleSpace;
    public override ObjectState GuestState => ObjectState.Idle;
    private protected override Taker Rank => Taker.Ground;

    protected override bool Suits(Animal animal) => true;

    protected override bool Accepts(DraggableObject thing) => thing is Spirit spirit
        ? allowSpirit && IsFree(spirit) && IsSmallEnough(spirit, maxSpiritSize)
            && allowSpiritMode.Allows(spirit.data.ToSpiritData(), customAllowSpiritTypes, customAllowSpirits)
        : base.Accepts(thing);
}
