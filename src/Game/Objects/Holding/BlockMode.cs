namespace Marigold.Game;

/// <summary>The side to which an unwanted object is moved.</summary>
public enum BlockMode
{
    ToBottom,
    ToTop,
    ToLeft,
    ToRight,

    /// <summary>Left or right, whichever side the object is on.</summary>
    Horizontal,

    /// <summary>Down or up, whichever side the object is on.</summary>
    Vertical,
}
