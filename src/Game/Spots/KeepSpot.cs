using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps things: a table top, a shelf, a stove, a box.</summary>
public sealed class KeepSpot : ItemSpot
{
    /// <summary>Here all of them stand, one before the other ...</summary>
    public SceneObject? keepPoint;

    /// <summary>... or in this box, each where it was put down.</summary>
    public BoxCollider? keepSpace;

    protected override SceneObject? Point => keepPoint;
    protected override BoxCollider? Space => keepSpace;
    protected override ObjectState ItemState => ObjectState.Keep;

    public bool VerifyItemSize(Item item) => IsSmallEnough(item, maxItemSize);

    protected override bool Suits(Item item) => item.allowKeep;
}
