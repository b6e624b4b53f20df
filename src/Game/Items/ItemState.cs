namespace Marigold.Game;

/// <summary>The states that things know, numbered for themselves.</summary>
public enum ItemState
{
    Idle,
    Preview,
    Collect,
    Keep,
    Hang,
    Float,
    Sink,
    Hold,
    Stack,
    Custom,
}
