namespace Marigold.Game;

/// <summary>
/// The four numbers that identify a template. The type and, for some types, the subtypes select a list of names; the last number is the
/// index in it. Negative numbers count as 0.
/// </summary>
public abstract record IdPath(int TypeId, int SubtypeId, int Subtype2Id, int PrefabId)
{
    /// <summary>The name of a template that is in no list.</summary>
    protected const string Unknown = "?????";

    public int TypeId { get; init; } = Math.Max(0, TypeId);
    public int SubtypeId { get; init; } = Math.Max(0, SubtypeId);
    public int Subtype2Id { get; init; } = Math.Max(0, Subtype2Id);
    public int PrefabId { get; init; } = Math.Max(0, PrefabId);
}
