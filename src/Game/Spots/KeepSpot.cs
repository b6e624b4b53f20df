using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot on which items stand: a table top, a shelf, a stove, a box.</summary>
public sealed class KeepSpot : ItemSpot
{
    /// <summary>All items stand at this point, one in front of the other, unless there is a keepSpace.</summary>
    public SceneObject? keepPoint;

    /// <summary>Items stand in this box, each where it was put down.</summary>
    public BoxCollider? keepSpace;

    protected override SceneObject? Point => keepPoint;
    protected override BoxCollider? Space => keepSpace;
    protected override ObjectState ItemState => ObjectState.Keep;

    public bool VerifyItemSize(Item item) => IsSmallEnough(item, maxItemSize);

    protected override bool Suits(Item item) => item.allowKeep;
}
