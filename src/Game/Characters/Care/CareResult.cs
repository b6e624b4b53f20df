namespace Marigold.Game;

/// <summary>How well the care that a character gets matches what they want.</summary>
public enum CareResult
{
    /// <summary>They want something else, or nothing.</summary>
    None,

    /// <summary>They get another dish than they want, or need more strokes of the brush.</summary>
    Partly,
    Fulfilled,
}
