namespace Marigold.Game;

/// <summary>What a child can do with an object at the moment.</summary>
public enum DraggableMode
{
    /// <summary>Free in its area: falls, lies, can be touched and dragged.</summary>
    Normal,

    /// <summary>Held by something, but can be touched and dragged out.</summary>
    Child,

    /// <summary>Carried along with its holder.</summary>
    Collect,

    /// <summary>Can be tapped but not dragged.</summary>
    Fixed,

    /// <summary>Out of reach, while code moves it or its holder is locked.</summary>
    Lock,
}
