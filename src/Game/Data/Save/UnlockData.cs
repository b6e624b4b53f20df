namespace Marigold.Game;

/// <summary>Whether the player has discovered an entry, and whether the book has shown it since.</summary>
public abstract class DiscoveryData
{
    public bool IsDiscovered;
    public bool IsDisplayed;

    /// <summary>Whether the entry was discovered, but not shown in the book yet.</summary>
    public bool IsNew => IsDiscovered && !IsDisplayed;
}

/// <summary>The player's record of a catalogue entry that can be unlocked.</summary>
public abstract class UnlockData : DiscoveryData
{
    public bool IsSet;

    /// <summary>Whether the entry is permanently unlocked.</summary>
    public bool IsUnlocked;

    /// <summary>Whether the entry came as a gift with a purchase.</summary>
    public bool IsGiftUnlocked;

    /// <summary>Whether the entry is unlocked until the game is closed. This is the only value that is never saved.</summary>
    public bool IsTemporaryUnlocked;
    public int TemporaryUnlockCount;

    /// <summary>Unlocks the entry permanently and marks it as discovered.</summary>
    public void Unlock() => (IsUnlocked, IsDiscovered) = (true, true);
}

public static partial class GameData
{
    public sealed class HumanCharacterData : UnlockData;

    public sealed class AnimalCharacterData : UnlockData;

    public sealed class SpiritCharacterData : UnlockData;

    public sealed class SpecialItemData : UnlockData;

    public sealed class SpecialFoodData : DiscoveryData
    {
        public bool IsSet;
    }

    public sealed class StickerData : DiscoveryData;

    /// <summary>One record for each sticker of the collection.</summary>
    public sealed class StickerCollectionData
    {
        public readonly List<StickerData> Stickers = [];
    }
}
