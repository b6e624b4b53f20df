namespace Marigold.Game;

/// <summary>How the player gets the content of a dock box.</summary>
public enum BoxMode
{
    /// <summary>The player owns it and can take it out.</summary>
    Normal,

    /// <summary>For stars, hearts or diamonds.</summary>
    Shop,

    /// <summary>For videos, or for free if the player owns the full game.</summary>
    ViedoUnlock,

    /// <summary>With the full game.</summary>
    IapShop,

    /// <summary>As a gift that is still wrapped.</summary>
    UnboxingGift,
}
