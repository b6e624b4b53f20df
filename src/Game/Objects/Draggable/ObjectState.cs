namespace Marigold.Game;

/// <summary>
/// Where somebody or something is, which decides how it looks and what can be done with it. People, animals, spirits and things each
/// know some of these.
/// </summary>
public enum ObjectState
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

    /// <summary>What only some of its kind do: worn, planted, on a bookshelf.</summary>
    Custom,

    /// <summary>On a table, a shelf, a stove.</summary>
    Keep,

    /// <summary>On a hook.</summary>
    Hang,

    /// <summary>In the water, on top of it or below.</summary>
    Float,
    Sink,

    /// <summary>On or in another thing.</summary>
    Stack,
}
