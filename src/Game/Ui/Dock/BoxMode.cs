namespace Marigold.Game;

/// <summary>How whoever is in a box of the dock can be had.</summary>
public enum BoxMode
{
    /// <summary>Is the player's, and can be taken out.</summary>
    Normal,

    /// <summary>For money.</summary>
    Shop,

    /// <summary>For films, or for nothing to who owns the whole game.</summary>
    ViedoUnlock,

    /// <summary>With the whole game.</summary>
    IapShop,

    /// <summary>Is a present that is still wrapped.</summary>
    UnboxingGift,
}
