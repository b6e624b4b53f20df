namespace Marigold.Game;

/// <summary>What becomes of things: of one when something is done with it, or of two when one is dropped onto the other.</summary>
public sealed class ItemChanges : Configuration<ItemChanges>
{
    public Dictionary<ItemTransformationTrigger, Dictionary<ItemData, ItemData>> transformations = [];

    /// <summary>First the thing, then what comes onto it. The other way round it is the same.</summary>
    public Dictionary<ItemData, Dictionary<ItemData, ItemData>> mixes = [];

    public static ItemData? ResultOf(ItemTransformationTrigger trigger, ItemData item) => Instance.transformations.GetValueOrDefault(trigger)?.GetValueOrDefault(item);

    public static ItemData? MixtureOf(ItemData one, ItemData other) =>
        Instance.mixes.GetValueOrDefault(one)?.GetValueOrDefault(other) ?? Instance.mixes.GetValueOrDefault(other)?.GetValueOrDefault(one);
}
