namespace Marigold.Game;

/// <summary>What a tool does to whom or what it is held against.</summary>
public enum AbilityType
{
    None,
    Fire,
    Water,
    Frost,
    MagicMagnification,
    MagicInjectionNeedle,
    Soap,
    HairBrush,
    TeethBrush,
    PetBrush,
    Dig,
    Dryer,
    Cleaner,
}
