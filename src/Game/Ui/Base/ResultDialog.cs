using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A dialog that tells its opener how it ended: true when the player got what it is about. Who opens it clears the event, joins it,
/// fills the dialog and shows it; the handler leaves with the first answer.
/// </summary>
public abstract class ResultDialog : UiDialog
{
    public Event<bool> OnComplete { get; } = new();

    public void ClearEvent() => OnComplete.Clear();

    protected override void Finish()
    {
        IsForced = false;
        OnComplete.Raise(true);
        Hide(playAnimate: true);
    }

    /// <summary>Whoever still listens hears that nothing came of it.</summary>
    protected override void OnObjectHidden(bool playAnimate)
    {
        if (!IsForced)
        {
            OnComplete.Raise(false);
            ClearEvent();
        }
    }
}
