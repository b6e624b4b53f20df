using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A locked part of an area. A video unlocks it until the game is closed; the full game unlocks it for good.</summary>
public sealed class LockZone : EnvironmentObject
{
    /// <summary>Seconds from unlocking until the lock disappears.</summary>
    private const float ReleaseTime = 2;

    /// <summary>A tap on one of these asks the player whether to unlock the zone.</summary>
    [Required] public List<TouchItem?> uiItems = [];

    /// <summary>Visible while the zone is locked.</summary>
    public List<SceneObject?> lockObjects = [];
    public CoveredParts behind = new();
    public ParticleEffect? unlockShotEffect;
    public Sound? unlockShotSound;

    private bool isLocked = true;

    private static UnlockZoneDialog? Dialog => GameManager.GetPlayScreen()?.unlockZoneDialog;

    protected override void OnObjectAwake()
    {
        behind.Cover();
        foreach (var item in uiItems.OfType<TouchItem>())
        {
            WhileEnabled(item.Clicked, ShowDialog);
        }
        WhileListening(GameEvent.UpdateIap, OpenForOwner);
    }

    protected override void OnObjectEnable() => OpenForOwner();

    /// <summary>Unlocks the zone if the player owns the full game.</summary>
    private void OpenForOwner()
    {
        if (GameData.Player.UnlockGame)
        {
            Unlock();
        }
    }

    private void ShowDialog()
    {
        if (isLocked && Dialog is { IsDisplaying: false } dialog)
        {
            dialog.ClearEvent();
            dialog.OnComplete.Add(OnDialogComplete);
            dialog.Show(playAnimate: true);
        }
    }

    private void OnDialogComplete(bool isUnlocked)
    {
        Dialog?.OnComplete.Remove(OnDialogComplete);
        if (isUnlocked)
        {
            Unlock();
        }
    }

    private void Unlock()
    {
        if (isLocked)
        {
            isLocked = false;
            uiItems.ForEach(item => item?.Object.SetActive(false));
            PlayShotEffect(unlockShotEffect, Object, Position with { Z = Position.Z - 1 });
            PlayShotSound(unlockShotSound);
            Stage.Tweens.Delay(ReleaseTime, DelayedCall, Release);
        }
    }

    private void Release()
    {
        lockObjects.ForEach(thing => thing?.SetActive(false));
        behind.Uncover();
    }
}
