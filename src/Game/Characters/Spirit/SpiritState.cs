namespace Marigold.Game;

/// <summary>The states that spirits can be in.</summary>
public enum SpiritState
{
    Idle,
    Preview,
    Collect,
    Custom,
}
