namespace Marigold.Game;

/// <summary>Where somebody is, which decides how they look and what can be done with them.</summary>
public enum CharacterState
{
    /// <summary>Free in an area, or at a place to stand.</summary>
    Idle,

    /// <summary>Shown in a shop or a book.</summary>
    Preview,

    /// <summary>In the dock, or on the way there.</summary>
    Collect,
    Sit,
    Sleep,
    Swim,

    /// <summary>Hanging on to something, as pets do.</summary>
    Cling,

    /// <summary>In somebody's hand.</summary>
    Hold,
    Custom,
    Keep,
    Hang,
    Stack,
}
