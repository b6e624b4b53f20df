using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A dialog that slides in from above. It stays active while hidden, but loses its content: fill it before showing it.</summary>
public abstract class UiDialog : UiObject
{
    /// <summary>Seconds for which the dialog shows that something has succeeded.</summary>
    private const float FinishTime = 1;

    /// <summary>Seconds during which new buttons ignore taps, which were meant for what was there before.</summary>
    private const float MinSeenTime = 0.4f;

    /// <summary>Seconds without a tap before a tap next to the dialog closes it. Children often keep tapping when it opens.</summary>
    private const float MinTapInterval = 1;

    /// <summary>Closes the dialog; by default the window's close button.</summary>
    public TouchItem? CloseUiItem { get; set; }

    /// <summary>The touch area around the window, which closes the dialog, too.</summary>
    public TouchItem? cancelUiItem;
    public Veil? veil;

    /// <summary>Covers the dialog while it can't be tapped: for a moment after it has changed, and while it slides out.</summary>
    public TouchItem? shield;
    public UiWindow? window;
    public ParticleEffect? starterEffect;
    public Sound? starterShotSound;

    private double shownAt;
    private double lastTap;

    /// <summary>Whether the dialog still has something to complete. Until then, it can't be closed and keeps its content.</summary>
    public bool IsForced
    {
        get;
        internal set
        {
            field = value;
            CloseUiItem?.Enabled = !value;
        }
    }

    /// <summary>Tags the actions that follow after sliding in or out.</summary>
    private Tag Arrival => TagOf("_arrival");

    public override void Show(bool playAnimate)
    {
        shownAt = lastTap = Stage.Clock.Now;
        Stage.Tweens.Kill(Arrival);
        shield?.Object.SetActive(false);
        base.Show(playAnimate);
        veil?.Show(playAnimate);
        if (playAnimate)
        {
            window?.PlayOpening();
            Stage.Tweens.Delay(SlideTime, Arrival, () => PlayEffect(starterEffect, loop: false));
            IgnoreTaps();
            PlayShotSound(starterShotSound);
        }
    }

    public override void Hide(bool playAnimate)
    {
        bool isSeen = playAnimate && IsDisplaying;
        base.Hide(playAnimate);
        veil?.Hide(playAnimate);
        Stage.Tweens.Kill(Arrival);
        if (isSeen)
        {
            ReleaseTouches();
            Stage.Tweens.Delay(SlideTime, Arrival, ClearContent);
        }
        else
        {
            ClearContent();
        }
    }

    protected override void OnAwake()
    {
        if (veil is not null)
        {
            Detach(veil);
        }
        CloseUiItem ??= window?.closeUiItem;
        if (CloseUiItem is not null)
        {
            WhileEnabled(CloseUiItem.Clicked, Close);
        }
        if (cancelUiItem is not null)
        {
            WhileEnabled(cancelUiItem.Clicked, Cancel);
        }
        base.OnAwake();
        Hide(playAnimate: false);
    }

    /// <summary>Empties the dialog: removes the live characters and items, and withdraws offers.</summary>
    protected virtual void ResetContent()
    {
    }

    /// <summary>Ignores taps for a moment. Call this when something new appears, as children often tap twice.</summary>
    protected void IgnoreTaps()
    {
        shield?.Object.SetActive(true);
        Stage.Tweens.Delay(MinSeenTime, Arrival, () => shield?.Object.SetActive(false));
    }

    /// <summary>Called when the player closes the dialog.</summary>
    protected virtual void OnCloseClick() => Hide(playAnimate: true);

    /// <summary>Shows a success for a moment, in which nothing can be tapped or paid again.</summary>
    /// <param name="then">What happens next; by default <see cref="Finish"/>.</param>
    protected void FinishLater(Action? then = null, float after = FinishTime)
    {
        IsForced = true;
        Stage.Tweens.Delay(after, DelayedCall, then ?? Finish);
    }

    /// <summary>Closes the dialog after a success.</summary>
    protected virtual void Finish()
    {
        IsForced = false;
        Hide(playAnimate: false);
    }

    /// <summary>Detaches a part, so that it doesn't move with the dialog.</summary>
    protected void Detach(Component part)
    {
        var place = ShowPosition + part.LocalPosition;
        part.Object.SetParent(Object.Parent);
        part.LocalPosition = place;
    }

    private void ClearContent()
    {
        shield?.Object.SetActive(false);
        if (!IsForced)
        {
            ResetContent();
        }
    }

    /// <summary>Releases everything that fingers still press in the dialog, without clicking it.</summary>
    private void ReleaseTouches()
    {
        shield?.Object.SetActive(true);
        var items = new List<TouchItem>();
        Object.GetAllInChildren(items);
        items.ForEach(item => item.Release());
    }

    /// <summary>Closes the dialog after a tap next to it, with the sound of the close button.</summary>
    private void Cancel()
    {
        bool isIntended = Stage.Clock.Now > lastTap + MinTapInterval;
        lastTap = Stage.Clock.Now;
        if (isIntended && !IsForced)
        {
            GameManager.PlayShotSound(CloseUiItem?.Object.Get<ButtonFeedback>()?.clickShotSound);
            Close();
        }
    }

    private void Close()
    {
        if (!IsForced && Stage.Clock.Now > shownAt + MinSeenTime)
        {
            OnCloseClick();
        }
    }
}
