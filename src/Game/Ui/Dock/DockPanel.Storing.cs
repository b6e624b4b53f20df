using Marigold.Engine;

namespace Marigold.Game;

// Who comes into the dock, and who leaves it. There is always room. Of people, animals and spirits the player's game keeps the order.
public sealed partial class DockPanel
{
    private readonly List<Item> recycleItems = [];

    /// <summary>Puts somebody or something away. Who is there already stays where she is.</summary>
    /// <param name="cacheMode">She belongs to another area, and goes back there when that is shown.</param>
    public void AddAtIndex(DraggableObject thing, int index, bool cacheMode, bool playAnimate)
    {
        var row = RowOf(thing);
        if (thing.IsRemoving || row.BoxOf(thing) is not null)
        {
            return;
        }
        var box = row.Insert(index, cacheMode);
        box.Add(thing, playAnimate); // and what she carries: by now the box may have another place in the row
        row.MakeRoomFor(box, playAnimate);
        if (playAnimate)
        {
            PlayShotSound(storeShotSound);
            PlayShotEffect(box.Object.IsActive ? storeShotEffect : null, box.Object, box.Position);
        }
        Memo(row.Kind);
    }

    /// <summary>Puts it where it is over the row.</summary>
    public void Add(DraggableObject thing, bool playAnimate) =>
        AddAtIndex(thing, RowOf(thing).PlaceAt(thing.Position.X), cacheMode: false, playAnimate);

    /// <summary>Lets it out again: into the shown area, or to where it waited.</summary>
    public void Remove(DraggableObject thing, bool playAnimate)
    {
        var row = RowOf(thing);
        if (row.BoxOf(thing) is { } box)
        {
            box.Release(playAnimate);
            row.Delete(box, playAnimate);
            PlayShotSound(playAnimate ? takeOutShotSound : null);
            Memo(row.Kind);
        }
    }

    /// <summary>The item comes back to the dock whenever it is used up.</summary>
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

    /// <summary>Notes who of the player's own waits here. Who is only called from another area stays noted there.</summary>
    public void Memo(CatalogueKind kind)
    {
        if (kind > CatalogueKind.Spirit || !GameData.Dock.IsSet(kind))
        {
            return;
        }
        GameData.Dock.Keep(kind, Rows[(int)kind].Boxes
            .Where(static box => !box.CacheMode && box.Collected is { Target.Unlock.IsUnlocked: true } who && World.IsAuthentication(who))
            .Select(static box => box.Collected!.Target!.Value.Index));
    }

    /// <summary>Somebody is new in the palace: she comes to the front of her row.</summary>
    public void AddEntry(CatalogueTarget who)
    {
        if (Spawn(who) is { } made)
        {
            AddAtIndex(made, 0, cacheMode: false, playAnimate: false);
        }
        else
        {
            RefreshBoxes();
        }
    }

    /// <summary>Makes the one who counts, unless there is one already: nobody is in the palace twice.</summary>
    private DraggableObject? Spawn(CatalogueTarget who)
    {
        if (!who.IsListed || who.Template?.Get<DraggableObject>() is not { } template)
        {
            return null;
        }
        var made = Make(template);
        World.Authentication(made);
        if (World.IsAuthentication(made))
        {
            return made;
        }
        made.Object.Destroy();
        return null;
    }

    /// <summary>Whoever is made while the dock is closed sleeps until she comes into view: so hundreds are there at once.</summary>
    private T Make<T>(T template) where T : DraggableObject
    {
        var made = Stage.CopyAsleep(template.Object, dockObject).Get<T>()!;
        made.Object.SetActive(true);
        made.Init();
        return made;
    }

    /// <summary>Used up it wasn't the one who counts any more. Now it is again.</summary>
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
