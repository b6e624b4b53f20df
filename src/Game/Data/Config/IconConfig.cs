using Marigold.Engine;

namespace Marigold.Game;

public enum Gender
{
    Male,
    Female,
}

public enum RarityLevel
{
    Common,
    Uncommon,
    Rare,
    Epic,
    Legendary,
}

/// <summary>The icons of genders and rarity levels.</summary>
public class IconConfig
{
    public GenderConfig Gender { get; init; } = new();
    public RarityLevelConfig RarityLevel { get; init; } = new();
}

/// <summary>The gender icons in the book and the shops.</summary>
public sealed class GenderConfig
{
    [KeyedBy(typeof(Gender))] public List<Texture2dString> Icons { get; init; } = [];
}

/// <summary>The icons and badges of the rarity levels in the book and the shops.</summary>
public sealed class RarityLevelConfig
{
    [KeyedBy(typeof(RarityLevel))] public List<Texture2dString> Icons { get; init; } = [];
    [KeyedBy(typeof(RarityLevel))] public List<Texture2dString> Labels { get; init; } = [];
}
