using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A dialog that raises an event with its result: true if the player got what was offered. To open it, clear the event, add a handler that
/// removes itself when called, fill the dialog and show it.
/// </summary>
public abstract class ResultDialog : UiDialog
{
    public Event<bool> OnComplete { get; } = new();

    public void ClearEvent() => OnComplete.Clear();

    protected override void Finish()
    {
        IsForced = false;
        OnComplete.Raise(true);
        Hide(playAnimate: false);
    }

    /// <summary>Reports failure to the remaining handlers.</summary>
    protected override void OnObjectHidden(bool playAnimate)
    {
        if (!IsForced)
        {
            OnComplete.Raise(false);
            ClearEvent();
        }
    }
}
