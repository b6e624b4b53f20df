using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A window that is opened by activating it and closed by deactivating it.</summary>
public class Popup : PlayObject
{
    /// <summary>Closes the popup; if nothing is said, that of its window.</summary>
    public TouchItem? CloseUiItem { get; set; }
    public UiWindow? window;
    public Sound? starterShotSound;

    /// <summary>Everything in it is drawn as one.</summary>
    [OwnPart] public SortingGroup sortingGroup = null!;

    public bool IsActivate => Object.IsActiveSelf;

    protected override int HomeLayer => GameLayers.Ui;
    protected override SceneObject? EffectHome => GameManager.GetEffectParent();

    public virtual void SetActivate(bool activate)
    {
        Stage.Tweens.Kill(Object.Id);
        Object.SetActive(activate);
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
        window?.DropIn();
        PlayShotSound(starterShotSound);
        base.OnEnable();
    }
}
