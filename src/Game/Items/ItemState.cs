namespace Marigold.Game;

/// <summary>The states of items. Their numbers differ from those of ObjectState.</summary>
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
