using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Tells something, and who asked for it hears when it was read. What it tells stands in content.</summary>
public sealed class MessageDialog : UiDialog
{
    public Event OnComplete { get; } = new();

    public void ClearEvent() => OnComplete.Clear();

    protected override void OnCloseClick() => OnComplete.Raise();

    protected override void OnObjectHidden(bool playAnimate) => ClearEvent();
}
