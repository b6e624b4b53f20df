using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A popup that raises an event with its result: true if it was passed. Closing it removes all handlers.</summary>
public abstract class ResultPopup : Popup
{
    public Event<bool> OnComplete { get; } = new();

    public void Complete(bool result) => OnComplete.Raise(result);

    public override void SetActivate(bool activate)
    {
        if (!activate)
        {
            OnComplete.Clear();
        }
        base.SetActivate(activate);
    }

    protected override void OnCloseClick()
    {
        Complete(false);
        base.OnCloseClick();
    }
}
