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

    public bool IsActivate => Entrance?.IsOpen ?? Object.IsActiveSelf;

    /// <summary>How it comes and goes; without one it is there, or gone, at once.</summary>
    private Entrance? Entrance => field ??= Object.Get<Entrance>();

    protected override int HomeLayer => GameLayers.Ui;
    protected override SceneObject? EffectHome => GameManager.GetEffectParent();

    public virtual void SetActivate(bool activate)
    {
        Stage.Tweens.Kill(Object.Id);
        if (Entrance is null)
        {
            Object.SetActive(activate);
        }
        else if (activate)
        {
            Entrance.Open();
        }
        else
        {
            Entrance.Close(playAnimate: true);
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
        window?.Greet();
        PlayShotSound(starterShotSound);
        base.OnEnable();
    }
}
