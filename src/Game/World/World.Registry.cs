namespace Marigold.Game;

// Every character or item of a catalogue has one registered object, which the areas and the dock keep. All others are mere copies, such as
// the ones that a shop displays.
public sealed partial class World
{
    private readonly Dictionary<CatalogueTarget, DraggableObject> registered = [];

    /// <summary>Registers an object, unless there is another one already for its line of evolution.</summary>
    public static void Authentication(DraggableObject thing)
    {
        bool isIgnored = thing is Item { ignoreAuthentication: true };
        if (!isIgnored && Live is { } world && thing.Target is { } target && !IsRegistered(target))
        {
            world.registered.Add(target, thing);
        }
    }

    /// <summary>Whether there is a registered object for the entry, or for another stage of its evolution.</summary>
    public static bool IsRegistered(CatalogueTarget target) =>
        Live is { } world && target.EvolutionStages.Exists(world.registered.ContainsKey);

    /// <summary>Whether the object is registered.</summary>
    public static bool IsAuthentication(DraggableObject thing) =>
        Live is { } world && thing.Target is { } target && world.registered.GetValueOrDefault(target) == thing;

    public static void Deauthentication(DraggableObject thing)
    {
        if (IsAuthentication(thing))
        {
            Live!.registered.Remove(thing.Target!.Value);
        }
    }
}
