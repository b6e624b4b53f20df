namespace Marigold.Game;

/// <summary>
/// What an object is doing, or where it is held. The state decides how it looks and what can be done with it. People, animals,
/// spirits and items each use only some of these.
/// </summary>
public enum ObjectState
{
    /// <summary>Loose in an area, or in a spot where objects just stand.</summary>
    Idle,

    /// <summary>Shown in a shop or a book.</summary>
    Preview,

    /// <summary>In the dock, or on the way there.</summary>
    Collect,

    Sit,
    Sleep,
    Swim,

    /// <summary>Holding on to a perch or a branch, as some animals do.</summary>
    Cling,

    /// <summary>In a hand.</summary>
    Hold,

    /// <summary>A state that only its kind of object has: worn, planted, on a bookshelf.</summary>
    Custom,

    /// <summary>On a table, a shelf, a stove.</summary>
    Keep,

    /// <summary>On a hook.</summary>
    Hang,

    /// <summary>In the water, at the surface or below it.</summary>
    Float,
    Sink,

    /// <summary>On or in another item.</summary>
    Stack,
}
