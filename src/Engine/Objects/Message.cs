namespace Marigold.Engine;

/// <summary>The messages that the engine sends to components.</summary>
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
