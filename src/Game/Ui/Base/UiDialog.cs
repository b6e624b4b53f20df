using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A dialog comes down from above like scenery. It is never gone: hidden it waits out of view, so whoever shows it fills it first.
/// </summary>
public abstract class UiDialog : UiObject
{
    /// <summary>Hides the dialog.</summary>
    public TouchItem? closeUiItem;
    public Veil? veil;
    public UiWindow? window;
    public ParticleEffect? starterEffect;
    public Sound? starterShotSound;

    /// <summary>Something has succeeded, and the dialog still has to tell so: until then it can't be closed.</summary>
    public bool IsForced { get; protected set; }

    public TouchItem? CloseUiItem => closeUiItem;

    public override void Show(bool playAnimate)
    {
        base.Show(playAnimate);
        veil?.Show(playAnimate);
        if (playAnimate)
        {
            window?.Greet();
            PlayEffect(starterEffect, loop: false);
            PlayShotSound(starterShotSound);
        }
    }

    public override void Hide(bool playAnimate)
    {
        base.Hide(playAnimate);
        veil?.Hide(playAnimate);
    }

    protected override void OnAwake()
    {
        veil?.StayBehind(this);
        if (closeUiItem is not null)
        {
            WhileEnabled(closeUiItem.Clicked, Close);
        }
        base.OnAwake();
        Hide(playAnimate: false);
    }

    /// <summary>The close item was tapped.</summary>
    protected virtual void OnCloseClick()
    {
    }

    private void Close()
    {
        if (!IsForced)
        {
            OnCloseClick();
            Hide(playAnimate: true);
        }
    }
}
