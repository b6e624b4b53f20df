/*
 * Covers a locked area until the player opens it or leaves through the warp gate. Show remembers
 * the area and offers the buttons. A watched video leads to OpenTemporarily and a purchase to
 * OpenForOwner; both end in Celebrate, which swaps the padlocks, withdraws the buttons and calls
 * FinishLater. Finish then announces the unlocking and hides the curtain if the area is no longer
 * locked.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The curtain in front of a locked area. The player can watch a video, buy the game or go back.</summary>
public sealed class UnlockAreaDialog : UiDialog
{
    /// <summary>The closed padlock.</summary>
    [Required] public SceneObject lockObject = null!;

    /// <summary>The open padlock.</summary>
    [Required] public SceneObject unlockObject = null!;

    /// <summary>Shows for how many minutes a video opens the area.</summary>
    [Required] public Text unlockTimeText = null!;
    [Required] public VideoOffer offer = null!;
    [Required] public TouchItem iapUiItem = null!;
    [Required] public SceneObject iapButton = null!;
    [Required] public TouchItem exitUiItem = null!;
    [Required] public SceneObject exitButton = null!;
    public ParticleEffect? unlockEffect;
    public Sound? unlockShotSound;

    /// <summary>
    /// The area that the curtain was shown for. Null after a reset, when a video or a click on the
    /// exit has no effect.
    /// </summary>
    private Area? area;

    private StateButton BuyButton => field ??= new(iapUiItem, iapButton);

    private StateButton ExitButton => field ??= new(exitUiItem, exitButton);

    public override void Show(bool playAnimate)
    {
        // The id is later used as an index into the saved areas, so the curtain doesn't show
        // without an area or with a negative id.
        if (World.CurrentArea is not { AreaId: >= 0 } shown)
        {
            Hide(playAnimate: false);
            return;
        }
        base.Show(playAnimate);
        area = shown;
        ShowLocked(true);
        offer.Open();
        BuyButton.State = ButtonState.Enable;
        // Without a gate there is nowhere to go back to, so the button is hidden.
        ExitButton.State = shown.LockAreaWarpGate is null ? ButtonState.Hidden : ButtonState.Enable;
    }

    protected override void OnObjectAwake()
    {
        unlockTimeText.text = string.Create(CultureInfo.InvariantCulture, $"{GameConfig.Area.UnlockDuration} min");
        WhileEnabled(offer.Taken, _ => OpenTemporarily());
        WhileEnabled(iapUiItem.Clicked, () => GameManager.GetPopup(PopupType.IapShop)?.SetActivate(true));
        WhileEnabled(exitUiItem.Clicked, () => area?.LockAreaWarpGate?.Warp());
        WhileListening(GameEvent.UpdateIap, OpenForOwner);
    }

    protected override void ResetContent()
    {
        area = null;
        lockObject.SetActive(false);
        unlockObject.SetActive(false);
        HideButtons();
    }

    /// <summary>Opens the curtain, unless the area has been locked again by then.</summary>
    protected override void Finish()
    {
        IsForced = false;
        GameManager.TriggerEvent(GameEvent.UnlockArea);
        // Compared with true so that the curtain also goes away when there is no current area.
        if (World.CurrentArea?.IsLocked() != true)
        {
            Hide(playAnimate: false);
        }
    }

    private void OpenTemporarily()
    {
        if (area is null)
        {
            return;
        }
        // Stores a point in time, not a duration: 15 minutes taken at 10:00 give 10:15. It must be
        // set before Celebrate, as Finish asks the area whether it is locked.
        GameData.World.Areas[(int)area.AreaId].LockTime = GameData.Clock.Now.AddMinutes(GameConfig.Area.UnlockDuration);
        GameData.SaveSoon();
        Statistics.Count("World_UnlockArea", ("Area", area.AreaId));
        Celebrate();
    }

    private void OpenForOwner()
    {
        // The event alone doesn't prove that the game is owned, so that is checked too. The closed
        // padlock is hidden once the celebration starts, so a repeated event doesn't start it
        // again.
        if (IsDisplaying && lockObject.IsActive && GameData.Player.UnlockGame)
        {
            Celebrate();
        }
    }

    private void Celebrate()
    {
        ShowLocked(false);
        HideButtons();
        PlayEffect(unlockEffect, loop: false);
        PlayShotSound(unlockShotSound);
        FinishLater();
    }

    private void ShowLocked(bool isLocked)
    {
        lockObject.SetActive(isLocked);
        unlockObject.SetActive(!isLocked);
    }

    private void HideButtons()
    {
        // Keeps the player from starting another video or purchase while the celebration runs.
        offer.Withdraw();
        BuyButton.State = ButtonState.Hidden;
        ExitButton.State = ButtonState.Hidden;
    }
}
