using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps things: a table top, a shelf, a stove, a box.</summary>
public sealed class KeepSpot : HoldingSpot
{
    /// <summary>Here all of them stand, one before the other ...</summary>
    public SceneObject? keepPoint;

    /// <summary>... or in this box, each where it was put down.</summary>
    public BoxCollider? keepSpace;

    public AllowMode allowItemMode;
    public List<ItemType> customAllowItemTypes = [];
    public List<ItemData> customAllowItems = [];
    public Vector2 maxItemSize = new(100);
    public int maxChildItem = 1;

    public bool autoDropOldestItem;

    protected override int Capacity => maxChildItem;
    protected override bool MakesRoom => autoDropOldestItem;
    protected override ObjectState ChildState => ObjectState.Keep;

    protected override bool StandsInRow => keepSpace is null;

    public override SceneObject GetChildParent() => keepSpace?.Object ?? keepPoint ?? Object;

    protected override bool Accepts(LivelyObject thing)
    {
        if (thing is not Item { allowKeep: true, State: ObjectState.Idle, IsDoingSomething: false } item)
        {
            return false;
        }
        var size = item.GetSize(ObjectState.Keep);
        return size.X <= maxItemSize.X && size.Y <= maxItemSize.Y
            && allowItemMode.Allows(item.data.ToItemData(), customAllowItemTypes, customAllowItems);
    }

    protected override HeldPlace PlaceOf(LivelyObject thing) =>
        new(GetChildParent(), keepSpace is null ? OnPoint(thing) : InSpace(thing, keepSpace), maskOffset);
}
