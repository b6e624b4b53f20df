namespace Marigold.Game;

/// <summary>What a tool does to the character or object against which it is held.</summary>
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
