using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A thing that comes back to its place in an area after it was used up.</summary>
public sealed class RecycleItemData
{
    [Main, Required] public Item itemObject = null!;

    /// <summary>In seconds.</summary>
    public float delay;

    internal Vector3 Place { get; set; }
}

// What a child needs again and again grows back where it lay.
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
        item.GrowAgain(DraggableObjectParent, DraggableObjectParent.ToWorldPoint(thing.Place));
    }
}
