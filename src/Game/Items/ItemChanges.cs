namespace Marigold.Game;

/// <summary>What items turn into: one item because of a trigger, or two items mixed with each other.</summary>
public sealed class ItemChanges : Configuration<ItemChanges>
{
    public Dictionary<ItemTransformationTrigger, Dictionary<ItemData, ItemData>> transformations = [];

    /// <summary>The result for each pair of items. Their order doesn't matter.</summary>
    public Dictionary<ItemData, Dictionary<ItemData, ItemData>> mixes = [];

    public static ItemData? ResultOf(ItemTransformationTrigger trigger, ItemData item) =>
        Instance.transformations.GetValueOrDefault(trigger)?.GetValueOrDefault(item);

    public static ItemData? MixtureOf(ItemData one, ItemData other) =>
        Instance.mixes.GetValueOrDefault(one)?.GetValueOrDefault(other) ?? Instance.mixes.GetValueOrDefault(other)?.GetValueOrDefault(one);
}
