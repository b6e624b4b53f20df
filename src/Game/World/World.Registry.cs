namespace Marigold.Game;

// Of everybody in a catalogue there is one that counts: the one that areas and the dock keep. All others are mere copies, such as the
// picture of somebody in a shop.
public sealed partial class World
{
    private readonly Dictionary<CatalogueTarget, DraggableObject> genuine = [];

    /// <summary>Makes it the one that counts, if there is none yet.</summary>
    public static void Authentication(DraggableObject who)
    {
        bool isOneOfMany = who is Item { ignoreAuthentication: true };
        if (!isOneOfMany && Live is { } world && who.Target is { } target && !target.Line.Exists(world.genuine.ContainsKey))
        {
            world.genuine.Add(target, who);
        }
    }

    public static bool IsAuthentication(DraggableObject who) =>
        Live is { } world && who.Target is { } target && world.genuine.GetValueOrDefault(target) == who;

    public static void Deauthentication(DraggableObject who)
    {
        if (IsAuthentication(who))
        {
            Live!.genuine.Remove(who.Target!.Value);
        }
    }
}
