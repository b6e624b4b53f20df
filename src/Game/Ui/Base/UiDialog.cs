using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A dialog comes down from above like scenery. It is never gone: hidden it waits out of view, and empty. Who opens it fills it first.
/// </summary>
public abstract class UiDialog : UiObject
{
    /// <summary>How long it shows that something has succeeded.</summary>
    private const float FinishTime = 1;

    /// <summary>Whoever taps its X sooner has not seen it yet, and meant what was there before.</summary>
    private const float SeenTime = 0.4f;

    /// <summary>A tap beside it that comes sooner after the last was meant for the room: another child is still playing there.</summary>
    private const float NoticeTime = 1;

    /// <summary>Hides the dialog; if nothing is said, that of its window.</summary>
    public TouchItem? CloseUiItem { get; set; }

    /// <summary>Lies beside the window, and hides it, too.</summary>
    public TouchItem? cancelUiItem;
    public Veil? veil;

    /// <summary>Lies over all of it while it leaves: what is on its way out can't be tapped any more.</summary>
    public TouchItem? shield;
    public UiWindow? window;
    public ParticleEffect? starterEffect;
    public Sound? starterShotSound;

    /// <summary>It still has to pay or to tell what has succeeded: until then it can't be closed, and keeps what it shows.</summary>
    public bool IsForced
    {
        get;
        internal set
        {
            field = value;
            CloseUiItem?.Enabled = !value;
        }
    }

    private double shownAt;
    private double lastTap;

    /// <summary>What happens once it has arrived, or is gone.</summary>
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
            window?.Greet();
            Stage.Tweens.Delay(SlideTime, Arrival, () => PlayEffect(starterEffect, loop: false));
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
            LetGo();
            Stage.Tweens.Delay(SlideTime, Arrival, Empty);
        }
        else
        {
            Empty();
        }
    }

    protected override void OnAwake()
    {
        if (veil is not null)
        {
            StayBehind(veil);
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

    /// <summary>Empties the dialog. What it showed alive goes, and its offers are withdrawn.</summary>
    protected virtual void ResetContent()
    {
    }

    /// <summary>The close item was tapped.</summary>
    protected virtual void OnCloseClick()
    {
    }

    /// <summary>Lets the player see for a moment what she has got. Nothing can be tapped or paid again meanwhile.</summary>
    /// <param name="then">If nothing is said, the dialog ends.</param>
    protected void FinishLater(Action? then = null, float after = FinishTime)
    {
        IsForced = true;
        Stage.Tweens.Delay(after, DelayedCall, then ?? Finish);
    }

    /// <summary>Ends the dialog after its success.</summary>
    protected virtual void Finish()
    {
        IsForced = false;
        Hide(playAnimate: true);
    }

    /// <summary>From now on this part stays where it is while the dialog moves.</summary>
    protected void StayBehind(Component part)
    {
        var place = ShowPosition + part.LocalPosition;
        part.Object.SetParent(Object.Parent);
        part.LocalPosition = place;
    }

    private void Empty()
    {
        shield?.Object.SetActive(false);
        if (!IsForced)
        {
            ResetContent();
        }
    }

    /// <summary>What other fingers still press here is not clicked.</summary>
    private void LetGo()
    {
        shield?.Object.SetActive(true);
        var items = new List<TouchItem>();
        Object.GetAllInChildren(items);
        items.ForEach(item => item.Release());
    }

    /// <summary>It sounds as if the X had been tapped.</summary>
    private void Cancel()
    {
        bool isMeant = Stage.Clock.Now > lastTap + NoticeTime;
        lastTap = Stage.Clock.Now;
        if (isMeant && !IsForced)
        {
            GameManager.PlayShotSound(CloseUiItem?.Object.Get<ButtonFeel>()?.clickShotSound);
            Close();
        }
    }

    private void Close()
    {
        if (!IsForced && Stage.Clock.Now > shownAt + SeenTime)
        {
            OnCloseClick();
            Hide(playAnimate: true);
        }
    }
}
