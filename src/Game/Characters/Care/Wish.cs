namespace Marigold.Game;

/// <summary>How far what is done for somebody is what he wished for.</summary>
public enum Wish
{
    /// <summary>He wished for something else, or for nothing.</summary>
    None,

    /// <summary>Another dish, or not yet the last stroke of the brush.</summary>
    Partly,
    Fulfilled,
}
