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

/// <summary>The signs that tell people, animals, spirits and things apart.</summary>
public class SignConfig
{
    public GenderConfig Gender { get; init; } = new();
    public RarityLevelConfig RarityLevel { get; init; } = new();
}

/// <summary>The signs of the genders, as book and shops show them.</summary>
public sealed class GenderConfig
{
    [KeyedBy(typeof(Gender))] public List<Texture2dString> Icons { get; init; } = [];
}

/// <summary>The signs and badges of the rarity levels, as book and shops show them.</summary>
public sealed class RarityLevelConfig
{
    [KeyedBy(typeof(RarityLevel))] public List<Texture2dString> Icons { get; init; } = [];
    [KeyedBy(typeof(RarityLevel))] public List<Texture2dString> Labels { get; init; } = [];
}
