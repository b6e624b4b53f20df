using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows a message, whose text is in content, and raises an event when the player closes it.</summary>
public sealed class MessageDialog : UiDialog
{
    public Event OnComplete { get; } = new();

    public void ClearEvent() => OnComplete.Clear();

    protected override void OnCloseClick()
    {
        OnComplete.Raise();
        base.OnCloseClick();
    }

    protected override void OnObjectHidden(bool playAnimate) => ClearEvent();
}
