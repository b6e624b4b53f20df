using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Driver;

/// <summary>Finds characters and items that are lost or stuck. Only meaningful while no finger is down.</summary>
public static class LostAndFound
{
    /// <summary>Objects of the current area that are out of reach, hang in the air, are drawn wrongly or still count as touched.</summary>
    public static List<string> FindFaults()
    {
        var things = World.CurrentArea!.Object.FindAll<DraggableObject>();
        things.RemoveAll(thing => !thing.Object.IsActive || !IsFaulty(thing)); // inactive ones are in closed furniture
        return things.ConvertAll(Describe);
    }

    /// <summary>The player's people, animals and spirits in all areas and the dock, each by the name of its youngest form.</summary>
    public static List<string> CharacterNames(Stage stage) =>
    [
        .. from thing in stage.Roots.SelectMany(static root => root.FindAll<DraggableObject>())
           where thing.Target is { Kind: not CatalogueKind.Item, UnlockRecord.IsUnlocked: true } && World.IsAuthentication(thing)
           let name = thing.Target!.Value.EvolutionStages[0].Name
           orderby name
           select name,
    ];

    /// <summary>Characters that the saved game has in two places.</summary>
    public static IEnumerable<string> FindDuplicates() =>
        from kind in new[] { CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit }
        let inAreas = GameData.World.Areas.SelectMany(area => area[kind].Cast<Placement>().Select(placement => placement.CharacterId))
        from id in inAreas.Concat(GameData.Dock.GetIds(kind)).GroupBy(id => id)
        where id.Count() > 1
        select new CatalogueTarget(kind, id.Key).Name;

    private static bool IsFaulty(DraggableObject thing) =>
        thing.IsTouching
        || (thing.DraggableMode is not (DraggableMode.Normal or DraggableMode.Child) && !IsLockedIn(thing))
        || thing.sortingGroup.layer != SortingLayer.Default
        || (thing.DraggableMode == DraggableMode.Normal && DistanceFromReach(thing) > 5)
        || (thing.DraggableMode == DraggableMode.Normal && !thing.IsNoGravity)
        || IsDrawnWrongly(thing);

    /// <summary>Whether it is drawn away from its position, or stuck at a wrong size.</summary>
    private static bool IsDrawnWrongly(DraggableObject thing) =>
        Vector2.Distance(thing.Axis.LocalPosition.AsVector2(), thing.GetStateOffset()) > 5
        || MathF.Abs(MathF.Abs(thing.Object.LocalScale.X) - thing.GetCurrentScale()) > 0.05f;

    /// <summary>Whether it is behind a closed door, or in a supply that only gives things out.</summary>
    private static bool IsLockedIn(DraggableObject thing) =>
        thing.Object.GetInParents<ControlSpot>() is { ControlSpotMode: ControlSpotMode.Lock } || thing.Object.GetInParents<Item_Spawner>() is not null;

    /// <summary>The distance to the nearest position where a finger can grab it.</summary>
    private static float DistanceFromReach(DraggableObject thing) =>
        Vector3.Distance(thing.GetAreaParent()!.GetAreaPosition(thing), thing.LocalPosition);

    private static string Describe(DraggableObject thing) =>
        $"{thing.Object.Path} {thing.DraggableMode} at {thing.Position}{(thing.IsTouching ? " touched" : "")}{(thing.IsNoGravity ? "" : " falling")}{(thing.sortingGroup.layer == SortingLayer.Default ? "" : " in front")}"
        + (thing.DraggableMode == DraggableMode.Normal && DistanceFromReach(thing) > 5 ? $" {DistanceFromReach(thing):0} out of reach" : "")
        + (IsDrawnWrongly(thing) ? $" drawn at {thing.Axis.LocalPosition}, {thing.Object.LocalScale.X} large" : "");
}
