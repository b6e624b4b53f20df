using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot where characters and items just stand: a hollow in a tree, a cloud, a basket.</summary>
public sealed class IdleSpot : MixedSpot
{
    /// <summary>All objects stand at this point, one in front of the other, unless there is an idleSpace.</summary>
    public SceneObject? idlePoint;

    /// <summary>Objects stand in this box, each where it was put down.</summary>
    public BoxCollider? idleSpace;

    public bool allowSpirit = true;
    public AllowMode allowSpiritMode;
    public List<SpiritType> customAllowSpiritTypes = [];
    public List<SpiritData> customAllowSpirits = [];
    public Vector2 maxSpiritSize = new(200);

    protected override SceneObject? Point => idlePoint;
    protected override BoxCollider? Space => idleSpace;
    public override ObjectState GuestState => ObjectState.Idle;
    private protected override DropRank Rank => DropRank.Ground;

    protected override bool Suits(Animal animal) => true;

    protected override bool Accepts(DraggableObject thing) => thing is Spirit spirit
        ? allowSpirit && IsSmallEnough(spirit, maxSpiritSize)
            && allowSpiritMode.Allows(spirit.data.ToSpiritData(), customAllowSpiritTypes, customAllowSpirits)
        : base.Accepts(thing);
}
