using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>What must not have become of anybody or anything, however rudely one played. It looks when no finger is down any more.</summary>
public static class LostAndFound
{
    /// <summary>Things of the shown area that are out of reach or sight, hang in the air, or think that they are still held.</summary>
    public static List<string> Amiss()
    {
        var things = new List<DraggableObject>();
        World.CurrentArea!.Object.GetAllInChildren(things);
        things.RemoveAll(thing => !thing.Object.IsActive || !IsAmiss(thing)); // the inactive ones are in a fridge that nobody opened
        return things.ConvertAll(Describe);
    }

    /// <summary>The player's own people, animals and spirits, wherever they are now. Who has grown up is still the same.</summary>
    public static List<string> Everybody(Stage stage)
    {
        var all = new List<DraggableObject>();
        foreach (var root in stage.Roots)
        {
            root.GetAllInChildren(all);
        }
        return
        [
            .. all.Where(who => who.Target is { Kind: not CatalogueKind.Item, Unlock.IsUnlocked: true } && World.IsAuthentication(who))
                .Select(who => who.Target!.Value.Line[0].Name)
                .Order(),
        ];
    }

    /// <summary>Whom the saved game knows in two places.</summary>
    public static IEnumerable<string> Doubled() =>
        from kind in new[] { CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit }
        let inAreas = GameData.World.Areas.SelectMany(area => area[kind].Cast<Placement>().Select(place => place.CharacterId))
        from id in inAreas.Concat(GameData.Dock.Kept(kind)).GroupBy(id => id)
        where id.Count() > 1
        select new CatalogueTarget(kind, id.Key).Name;

    private static bool IsAmiss(DraggableObject thing) =>
        thing.IsTouching
        || (thing.DraggableMode is not (DraggableMode.Normal or DraggableMode.Child) && !IsShutIn(thing))
        || thing.sortingGroup.layer != SortingLayer.Default
        || (thing.DraggableMode == DraggableMode.Normal && Astray(thing) > 5)
        || (thing.DraggableMode == DraggableMode.Normal && !thing.IsNoGravity)
        || IsOutOfShape(thing);

    /// <summary>It is drawn elsewhere than where it is, or stopped while it grew.</summary>
    private static bool IsOutOfShape(DraggableObject thing) =>
        Vector2.Distance(thing.Axis.LocalPosition.AsVector2(), thing.GetStateOffset()) > 5
        || MathF.Abs(MathF.Abs(thing.Object.LocalScale.X) - thing.GetCurrentScale()) > 0.05f;

    /// <summary>Behind a door that nobody left open, or in a basket out of which one can only take.</summary>
    private static bool IsShutIn(DraggableObject thing) =>
        thing.Object.GetInParents<ControlSpot>() is { ControlSpotMode: ControlSpotMode.Lock } || thing.Object.GetInParents<Item_Spawner>() is not null;

    /// <summary>How far it is from the nearest place at which a finger can get hold of it.</summary>
    private static float Astray(DraggableObject thing) =>
        Vector3.Distance(thing.GetAreaParent()!.GetAreaPosition(thing), thing.LocalPosition);

    private static string Describe(DraggableObject thing) =>
        $"{thing.Object.Path} {thing.DraggableMode} at {thing.Position}{(thing.IsTouching ? " touched" : "")}{(thing.IsNoGravity ? "" : " falling")}{(thing.sortingGroup.layer == SortingLayer.Default ? "" : " in front")}"
        + (thing.DraggableMode == DraggableMode.Normal && Astray(thing) > 5 ? $" {Astray(thing):0} astray" : "")
        + (IsOutOfShape(thing) ? $" drawn at {thing.Axis.LocalPosition}, {thing.Object.LocalScale.X} large" : "");
}
