namespace Marigold.Game;

/// <summary>What the player can currently do with an object.</summary>
public enum DraggableMode
{
    /// <summary>Loose in its area: it falls, and can be touched and dragged.</summary>
    Normal,

    /// <summary>Held by something, but can be touched and dragged out.</summary>
    Child,

    /// <summary>In the dock, or held by something that is being carried. Like Child, but tools have no effect on it.</summary>
    Collect,

    /// <summary>Can be tapped but not dragged.</summary>
    Fixed,

    /// <summary>Can't be touched, because code is moving it or its holder is locked.</summary>
    Lock,
}
