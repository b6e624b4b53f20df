using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An item that comes back to its place in the area after it was used up.</summary>
public sealed class RecycleItemData
{
    [Main, Required] public Item itemObject = null!;

    /// <summary>Seconds until it comes back.</summary>
    public float delay;

    internal Vector3 Place { get; set; }
}

// Brings back items that the player needs again and again.
public sealed partial class Area
{
    public List<RecycleItemData> recycleItemsData = [];

    private void SetupRecycleItems()
    {
        foreach (var thing in recycleItemsData)
        {
            thing.itemObject.Object.SetParent(DraggableObjectParent);
            thing.Place = thing.itemObject.LocalPosition;
            thing.itemObject.OnRecycle.Add(_ => Stage.Tweens.Delay(thing.delay, TagOf("_delayed-call"), () => Recycle(thing)));
        }
    }

    private void Recycle(RecycleItemData thing)
    {
        var item = thing.itemObject;
        if (!item.Exists() || item.Object.IsActiveSelf)
        {
            return;
        }
        item.Reappear(DraggableObjectParent, DraggableObjectParent.ToWorldPoint(thing.Place));
    }
}
