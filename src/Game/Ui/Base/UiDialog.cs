using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A dialog comes down from above like scenery. It is never gone: hidden it waits out of view, so whoever shows it fills it first.
/// </summary>
public abstract class UiDialog : UiObject
{
    /// <summary>Hides the dialog.</summary>
    public TouchItem? closeUiItem;
    public ParticleEffect? starterEffect;
    public Sound? starterShotSound;

    /// <summary>Something has succeeded, and the dialog still has to tell so: until then it can't be closed.</summary>
    public bool IsForced { get; protected set; }

    public TouchItem? CloseUiItem => closeUiItem;

    public override void Show(bool playAnimate)
    {
        base.Show(playAnimate);
        if (playAnimate)
        {
            PlayEffect(starterEffect, loop: false);
            PlayShotSound(starterShotSound);
        }
    }

    protected override void OnAwake()
    {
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
