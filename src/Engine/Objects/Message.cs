namespace Marigold.Engine;

/// <summary>What the engine tells a component.</summary>
internal enum Message
{
    Awake,
    Enable,
    Start,
    Update,
    Step,
    Disable,
    Destroy,
    ParentChanged,
    Visible,
    Invisible,
    FocusGained,
    FocusLost,
    Paused,
    Resumed,
    Quitting,
}
