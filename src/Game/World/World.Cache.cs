using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Who lives in the areas that aren't shown waits out of sight, and meanwhile can be called from the dock. When their area is shown
// again they are back where they were, in their seats and beds and with their things in their hands.
public sealed partial class World
{
    /// <summary>Whoever waits hangs here.</summary>
    [Required] public SceneObject cacheObjectParent = null!;

    /// <summary>By area; an area that was never left has none.</summary>
    private readonly Dictionary<Area, List<Parked>> parked = [];
    private bool isUpdatingCache;

    /// <summary>Everybody is on the way: nobody's place is noted now.</summary>
    public static bool IsUpdatingCache => Live is { isUpdatingCache: true };

    public static SceneObject? GetCacheObjectParent() => Live?.cacheObjectParent;

    /// <summary>Takes somebody or something out of every area.</summary>
    public static void RemoveFromAllArea(DraggableObject thing) => Live?.areas.ForEach(area => area?.RemoveChild(thing));

    /// <summary>Whoever has moved to another area doesn't return to the one from which the dock had called them.</summary>
    public static void RemoveCacheAndData(DraggableObject thing)
    {
        if (Live is not { isUpdatingCache: false } world)
        {
            return;
        }
        int found = world.parked.Values.Sum(waiting => waiting.RemoveAll(place => place.Thing == thing));
        if (found > 0 && IsAuthentication(thing) && thing.Target is { Unlock.IsUnlocked: true } who)
        {
            GameData.World.Areas.ForEach(area => area.Forget(who));
        }
    }

    /// <summary>Everybody of the shown area comes back, everybody of all others waits.</summary>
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
        catch (Exception fault)
        {
            Log.Error("people on their way between areas", fault); // the next area has to open all the same
        }
        finally
        {
            isUpdatingCache = false; // else no place would ever be noted again
        }
    }

    private void Park(Area area)
    {
        bool isOpen = !area.IsLocked();
        bool isKnown = area.IsInitArea || parked.ContainsKey(area);
        parked.TryAdd(area, []);
        List<DraggableObject> leaving = [.. area.Starters.Concat(area.ChildObjects).Where(thing => thing.Exists()).OrderBy(thing => thing.Target?.Kind)];
        foreach (var thing in leaving)
        {
            parked[area].Add(new(thing, area.GetAreaPosition(thing), thing.DraggableMode == DraggableMode.Normal && thing.IsNoGravity, thing.Holder));
            thing.Holder?.LetGo(thing, false);
            thing.DisableFocusZPosition(); // it may have been gliding back into the room
        }
        area.Starters.Clear();
        leaving.Reverse();
        foreach (var thing in leaving)
        {
            area.RemoveChild(thing);
            thing.Object.SetParent(cacheObjectParent);
            bool isAtHand = isOpen || !area.IsNative(thing); // a closed area doesn't keep whom the player has taken there
            if (isAtHand && thing.AllowCollect && IsMet(thing.Target!.Value, isKnown))
            {
                Dock?.AddAtIndex(thing, 0, cacheMode: true, playAnimate: false);
            }
        }
    }

    private static bool IsMet(CatalogueTarget who, bool orBorrowed) =>
        who.Record.IsDiscovered || (orBorrowed && who.Unlock!.IsTemporaryUnlocked);

    private void BringBack(Area area)
    {
        if (!parked.Remove(area, out var waiting))
        {
            return;
        }
        waiting.RemoveAll(place => !place.Thing.Exists());
        foreach (var (thing, at, _, _) in waiting)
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

        // Only now: somebody's hand may have to come back first.
        foreach (var (thing, _, hangs, holder) in waiting)
        {
            if (hangs)
            {
                thing.ForceDisableGravity();
            }
            if (holder is not null && holder.Owner.Exists() && area.IsInParent(holder.Owner.Object))
            {
                holder.Take(thing, playAnimate: false);
            }
        }
    }

    /// <summary>Where somebody was, and who held her.</summary>
    private sealed record Parked(DraggableObject Thing, Vector3 At, bool Hangs, IHolder? Holder);
}
