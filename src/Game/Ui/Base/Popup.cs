using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A window that is opened by activating it and closed by deactivating it.</summary>
public class Popup : PlayObject
{
    /// <summary>Closes the popup; by default the window's close button.</summary>
    public TouchItem? CloseUiItem { get; set; }
    public UiWindow? window;
    public Sound? starterShotSound;

    /// <summary>Keeps the popup's parts together in the drawing order.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    public bool IsActivate => SlideIn?.IsOpen ?? Object.IsActiveSelf;

    /// <summary>Animates opening and closing. Without it, both happen at once.</summary>
    private SlideIn? SlideIn => field ??= Object.Get<SlideIn>();

    protected override int ObjectLayer => GameLayers.Ui;
    protected override SceneObject? EffectParent => GameManager.GetEffectParent();

    public virtual void SetActivate(bool activate)
    {
        Stage.Tweens.Kill(Object.Id);
        if (SlideIn is null)
        {
            Object.SetActive(activate);
        }
        else if (activate)
        {
            SlideIn.Open();
        }
        else
        {
            SlideIn.Close(playAnimate: true);
        }
    }

    protected virtual void OnCloseClick() => SetActivate(false);

    protected override void OnAwake()
    {
        CloseUiItem ??= window?.closeUiItem;
        if (CloseUiItem is not null)
        {
            WhileEnabled(CloseUiItem.Clicked, OnCloseClick);
        }
        base.OnAwake();
    }

    protected override void OnEnable()
    {
        window?.PlayOpening();
        PlayShotSound(starterShotSound);
        base.OnEnable();
    }
}
