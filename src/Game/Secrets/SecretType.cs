namespace Marigold.Game;

public enum SecretType
{
    /// <summary>Money, once a day.</summary>
    Reward,

    Animal,
    Item,
    Spirit,
    Sticker,

    /// <summary>A piece of scenery that was hidden.</summary>
    ActivateObject,
}

public static class SecretTypes
{
    /// <summary>The template of the hidden character or item; null for other kinds, or if there is no template.</summary>
    public static TemplateRef? Find(this SecretType type, AnimalData animal, ItemData item, SpiritData spirit) => type switch
    {
        SecretType.Animal => AnimalConfig.Prefab.GetPrefab(animal),
        SecretType.Item => ItemConfig.Prefab.GetPrefab(item),
        SecretType.Spirit => SpiritConfig.Prefab.GetPrefab(spirit),
        _ => null,
    };
}
