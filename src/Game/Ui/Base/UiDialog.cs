using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A dialog that slides in from above. It stays active while hidden, but loses its content: fill it before showing it.</summary>
public abstract class UiDialog : UiObject
{
    /// <summary>Seconds for which the dialog shows that something has succeeded.</summary>
    private const float FinishTime = 1;

    /// <summary>Seconds during which a new dialog ignores taps, which were meant for what was there before.</summary>
    private const float MinSeenTime = 0.4f;

    /// <summary>Closes the dialog; by default the window's close button.</summary>
    public TouchItem? CloseUiItem { get; set; }

    public Veil? veil;

    /// <summary>Covers the dialog while it can't be tapped: for a moment after it has opened, and while it slides out.</summary>
    public TouchItem? shield;
    public UiWindow? window;
    public ParticleEffect? starterEffect;
    public Sound? starterShotSound;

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
        Stage.Tweens.Kill(Arrival);
        base.Show(playAnimate);
        veil?.Show(playAnimate);
        shield?.Object.SetActive(true);
        Stage.Tweens.Delay(MinSeenTime, Arrival, () => shield?.Object.SetActive(false));
        if (playAnimate)
        {
            window?.PlayOpening();
            PlayEffect(starterEffect, loop: false);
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
            var place = ShowPosition + veil.LocalPosition;
            veil.Object.SetParent(Object.Parent); // it doesn't move with the dialog
            veil.LocalPosition = place;
        }
        CloseUiItem ??= window?.closeUiItem;
        if (CloseUiItem is not null)
        {
            WhileEnabled(CloseUiItem.Clicked, Close);
        }
        base.OnAwake();
        Hide(playAnimate: false);
    }

    /// <summary>Empties the dialog: removes the live characters and items, and withdraws offers.</summary>
    protected virtual void ResetContent()
    {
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

    /// <summary>Closes the dialog, unless it is shielded: at first, taps next to it miss the shield, which slides in with it.</summary>
    private void Close()
    {
        if (!IsForced && shield is not { Object.IsActive: true })
        {
            OnCloseClick();
        }
    }
}
