using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A popup that answers whoever opened it: true when it was passed. It forgets its listeners whenever it closes.</summary>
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
