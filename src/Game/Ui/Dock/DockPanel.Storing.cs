using Marigold.Engine;

namespace Marigold.Game;

// Adds objects to the dock and removes them. Saved games keep the order of people, animals and spirits.
public sealed partial class DockPanel
{
    private readonly List<Item> recycleItems = [];

    /// <summary>Stores an object at an index of its row, unless it is already in the dock.</summary>
    /// <param name="cacheMode">Whether the object belongs to another area, and returns there when that area is shown.</param>
    public void AddAtIndex(DraggableObject thing, int index, bool cacheMode, bool playAnimate)
    {
        var row = RowOf(thing);
        if (thing.IsRemoving || row.BoxOf(thing) is not null)
        {
            return;
        }
        var box = row.Insert(index, cacheMode);
        box.Add(thing, playAnimate); // also adds what the object carries, which can change the index of the box
        row.MakeRoomFor(box, playAnimate);
        if (playAnimate)
        {
            PlayShotSound(storeShotSound);
            PlayShotEffect(box.Object.IsActive ? storeShotEffect : null, box.Object, box.Position);
        }
        SaveBoxes(row.Kind);
    }

    /// <summary>Stores an object at the place in its row that matches its position.</summary>
    public void Add(DraggableObject thing, bool playAnimate) =>
        AddAtIndex(thing, RowOf(thing).IndexAt(thing.Position.X), cacheMode: false, playAnimate);

    /// <summary>Moves an object into the current area or, while areas are being switched, into the cache of hidden areas.</summary>
    public void Remove(DraggableObject thing, bool playAnimate)
    {
        var row = RowOf(thing);
        if (row.BoxOf(thing) is { } box)
        {
            box.Release(playAnimate);
            row.Delete(box, playAnimate);
            PlayShotSound(playAnimate ? takeOutShotSound : null);
            SaveBoxes(row.Kind);
        }
    }

    /// <summary>Makes the item return to the dock whenever it is used up.</summary>
    public void AddRecycleItem(Item item)
    {
        if (!recycleItems.Contains(item))
        {
            recycleItems.Add(item);
            item.OnRecycle.Add(Recycle);
        }
    }

    public void MemoAllBoxes()
    {
        MemoHumanBoxes();
        MemoAnimalBoxes();
        MemoSpiritBoxes();
    }

    /// <summary>Saves which unlocked characters are in the dock. Visitors from other areas stay saved in their own area.</summary>
    public void SaveBoxes(CatalogueKind kind)
    {
        if (kind > CatalogueKind.Spirit || !GameData.Dock.IsSet(kind))
        {
            return;
        }
        GameData.Dock.Keep(kind, Rows[(int)kind].Boxes
            .Where(static box => !box.CacheMode && box.Collected is { Target.UnlockRecord.IsUnlocked: true } thing && World.IsAuthentication(thing))
            .Select(static box => box.Collected!.Target!.Value.Index));
    }

    /// <summary>Adds a new entry at the front of its row.</summary>
    public void AddEntry(CatalogueTarget target)
    {
        if (Spawn(target) is { } made)
        {
            AddAtIndex(made, 0, cacheMode: false, playAnimate: false);
        }
        else
        {
            RefreshBoxes();
        }
    }

    /// <summary>Whether an object stands for its catalogue entry: it is registered, or content exempts it from that.</summary>
    internal static bool IsGenuine(DraggableObject thing) => World.IsAuthentication(thing) || thing is Item { ignoreAuthentication: true };

    /// <summary>Creates the object of an entry, unless it already exists: everything in a catalogue exists only once.</summary>
    private DraggableObject? Spawn(CatalogueTarget target)
    {
        if (!target.IsListed || target.Template?.Get<DraggableObject>() is not { } template)
        {
            return null;
        }
        var made = Make(template);
        World.Authentication(made);
        if (IsGenuine(made))
        {
            return made;
        }
        made.Object.Destroy();
        return null;
    }

    /// <summary>Creates an object that doesn't wake until it comes into view, so that hundreds can be created at once.</summary>
    private T Make<T>(T template) where T : DraggableObject
    {
        var made = Stage.CopyInactive(template.Object, dockObject).Get<T>()!;
        made.Object.SetActive(true);
        made.Init();
        return made;
    }

    /// <summary>Returns a used-up item to the dock, and registers it again as the one that exists.</summary>
    private void Recycle(DraggableObject item)
    {
        if (item.Object.IsActiveSelf)
        {
            return;
        }
        World.Authentication(item);
        item.Object.SetParent(dockObject);
        item.Object.SetActive(true);
        AddAtIndex(item, 0, cacheMode: false, playAnimate: false);
    }
}
