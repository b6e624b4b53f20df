using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Characters and items of hidden areas are kept out of sight, but can be taken from the dock, unless their area is locked. When it is
// shown again, they are back in their places, including seats, beds and hands.
public sealed partial class World
{
    /// <summary>The parent of characters and items whose area is hidden.</summary>
    [Required] public SceneObject cacheObjectParent = null!;

    /// <summary>What was in each hidden area.</summary>
    private readonly Dictionary<Area, List<Parked>> parked = [];
    private bool isUpdatingCache;

    /// <summary>Whether objects are moving between areas. Until they have arrived, their places aren't saved.</summary>
    public static bool IsUpdatingCache => Live is { isUpdatingCache: true };

    public static SceneObject? GetCacheObjectParent() => Live?.cacheObjectParent;

    public static void RemoveFromAllArea(DraggableObject thing) => Live?.areas.ForEach(area => area?.RemoveChild(thing));

    /// <summary>Forgets an object's place in a hidden area, so that it doesn't return there once it belongs to another one.</summary>
    public static void RemoveCacheAndData(DraggableObject thing)
    {
        if (Live is not { isUpdatingCache: false } world)
        {
            return;
        }
        int found = world.parked.Values.Sum(objects => objects.RemoveAll(entry => entry.Thing == thing));
        if (found > 0 && IsAuthentication(thing) && thing.Target is { UnlockRecord.IsUnlocked: true } target)
        {
            GameData.World.Areas.ForEach(area => area.Remove(target));
        }
    }

    /// <summary>Brings back the objects of the current area, and takes those of all others away.</summary>
    private void UpdateCache()
    {
        if (isUpdatingCache || CurrentArea is not { } shown)
        {
            return;
        }
        isUpdatingCache = true;
        try
        {
            BringBack(shown);
            foreach (var area in areas)
            {
                if (area is not null && area != shown && area.AreaId >= 0)
                {
                    Park(area);
                }
            }
            Dock?.SetAllDockScrollSection(0);
        }
        catch (Exception exception)
        {
            Log.Error("moving characters between areas", exception); // the next area has to open anyway
        }
        finally
        {
            isUpdatingCache = false; // otherwise no place would ever be saved again
        }
    }

    private void Park(Area area)
    {
        bool isOpen = !area.IsLocked();
        bool isKnown = area.IsInitArea || parked.ContainsKey(area);
        parked.TryAdd(area, []);
        var objects = area.Starters.Concat(area.ChildObjects);
        List<DraggableObject> leaving = [.. objects.Where(static thing => thing.Exists()).OrderBy(static thing => thing.Target?.Kind)];
        foreach (var thing in leaving)
        {
            bool isNoGravity = thing.DraggableMode == DraggableMode.Normal && thing.IsNoGravity;
            parked[area].Add(new(thing, area.GetAreaPosition(thing), isNoGravity, thing.Holder, thing.IsSettling));
        }

        // Only now, because an item that returns to the same spot may move the others.
        foreach (var thing in leaving)
        {
            thing.Holder?.LetGo(thing, false);
            thing.DisableFocusZPosition(); // it may have been sliding back into the area
        }
        area.Starters.Clear();
        leaving.Reverse();
        foreach (var thing in leaving)
        {
            area.RemoveChild(thing);
            thing.Object.SetParent(cacheObjectParent);
            if (isOpen && thing.AllowCollect && IsDiscovered(thing.Target!.Value, isKnown))
            {
                Dock?.AddAtIndex(thing, 0, cacheMode: true, playAnimate: false);
            }
        }
    }

    private static bool IsDiscovered(CatalogueTarget target, bool includeTemporary) =>
        target.Record.IsDiscovered || (includeTemporary && target.UnlockRecord!.IsTemporaryUnlocked);

    private void BringBack(Area area)
    {
        if (!parked.Remove(area, out var waiting))
        {
            return;
        }
        waiting.RemoveAll(entry => !entry.Thing.Exists());
        foreach (var (thing, at, _, _, _) in waiting)
        {
            if (Dock?.IsInParent(thing.Object) == true)
            {
                Dock.Remove(thing, playAnimate: false);
            }
            if (area.IsInitArea || thing is Item)
            {
                area.AddChild(thing);
            }
            else
            {
                area.Starters.Add(thing);
            }
            thing.Object.SetParent(area.DraggableObjectParent);
            thing.Position = area.DraggableObjectParent.ToWorldPoint(at);
        }

        // Only now, because a holder may be among the objects that came back.
        foreach (var (thing, _, isNoGravity, holder, wasSettling) in waiting)
        {
            if (isNoGravity)
            {
                thing.ForceDisableGravity();
            }
            if (holder is not null && holder.Owner.Exists() && area.IsInParent(holder.Owner.Object))
            {
                holder.Take(thing, playAnimate: wasSettling);
            }
            else if (holder is not null)
            {
                thing.Position = area.PositionInside(thing, thing.Position); // its holder, now gone, may have held it outside the area
            }
        }
    }

    /// <summary>Where an object was, what held it, and whether it was still on the way to its place there.</summary>
    private sealed record Parked(DraggableObject Thing, Vector3 At, bool IsNoGravity, IHolder? Holder, bool WasSettling);
}
