namespace Marigold.Game;

/// <summary>To which side something is moved that nobody wants here.</summary>
public enum BlockMode
{
    ToBottom,
    ToTop,
    ToLeft,
    ToRight,

    /// <summary>To the left or to the right, whichever side it is on.</summary>
    Horizontal,

    /// <summary>Down or up, whichever side it is on.</summary>
    Vertical,
}
