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

    public bool IsActivate => DropScene?.IsOpen ?? Object.IsActiveSelf;

    /// <summary>Animates opening and closing. Without it, both happen at once.</summary>
    private DropScene? DropScene => field ??= Object.Get<DropScene>();

    protected override int HomeLayer => GameLayers.Ui;
    protected override SceneObject? EffectHome => GameManager.GetEffectParent();

    public virtual void SetActivate(bool activate)
    {
        Stage.Tweens.Kill(Object.Id);
        if (DropScene is null)
        {
            Object.SetActive(activate);
        }
        else if (activate)
        {
            DropScene.Open();
        }
        else
        {
            DropScene.Close(playAnimate: true);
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
