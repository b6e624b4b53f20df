namespace Marigold.Game;

/// <summary>The states that spirits know.</summary>
public enum SpiritState
{
    Idle,
    Preview,
    Collect,
    Custom,
}
