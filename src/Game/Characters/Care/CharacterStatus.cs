namespace Marigold.Game;

/// <summary>What a character can suffer from until it passes or is cured.</summary>
public enum CharacterStatus
{
    Burned,
    Frozen,
    Poisoned,
    Sick,
}
