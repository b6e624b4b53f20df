namespace Marigold.Game;

/// <summary>
/// The four numbers that name a template. The type and, where it has any, the subtypes choose a list; the
/// last number is the place in it. Numbers below 0 count as 0.
/// </summary>
public abstract record IdPath(int TypeId, int SubtypeId, int Subtype2Id, int PrefabId)
{
    /// <summary>What stands for a name where there is no list to take it from.</summary>
    protected const string Unknown = "?????";

    public int TypeId { get; init; } = Math.Max(0, TypeId);
    public int SubtypeId { get; init; } = Math.Max(0, SubtypeId);
    public int Subtype2Id { get; init; } = Math.Max(0, Subtype2Id);
    public int PrefabId { get; init; } = Math.Max(0, PrefabId);
}
