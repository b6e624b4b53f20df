namespace Marigold.Game;

/// <summary>Whether the player has found something, and whether the book has shown it to her since.</summary>
public abstract class DiscoveryData
{
    public bool IsDiscovered;
    public bool IsDisplayed;

    /// <summary>The book has something to show.</summary>
    public bool IsNew => IsDiscovered && !IsDisplayed;
}

/// <summary>What the player has of one entry of a catalogue from which things are unlocked.</summary>
public abstract class UnlockData : DiscoveryData
{
    public bool IsSet;

    /// <summary>The entry is the player's for good.</summary>
    public bool IsUnlocked;

    /// <summary>The entry came as a gift with a purchase.</summary>
    public bool IsGiftUnlocked;

    /// <summary>The entry may be used until the game is left. This alone is never kept.</summary>
    public bool IsTemporaryUnlocked;
    public int TemporaryUnlockCount;

    /// <summary>From now on it is the player's, and known to her.</summary>
    public void Win() => (IsUnlocked, IsDiscovered) = (true, true);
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
