namespace Marigold.Game;

/// <summary>What can be hidden somewhere.</summary>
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
    /// <summary>Who or what comes out; nobody, if it is something else, or isn't drawn yet.</summary>
    public static TemplateRef? Find(this SecretType type, AnimalData animal, ItemData item, SpiritData spirit) => type switch
    {
        SecretType.Animal => AnimalConfig.Prefab.GetPrefab(animal),
        SecretType.Item => ItemConfig.Prefab.GetPrefab(item),
        SecretType.Spirit => SpiritConfig.Prefab.GetPrefab(spirit),
        _ => null,
    };
}
