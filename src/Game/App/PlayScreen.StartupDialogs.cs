using Marigold.Engine;

namespace Marigold.Game;

// The dialogs that open by themselves when the curtain opens: the daily reward, the lock of an area, and the request for a rating.
public sealed partial class PlayScreen
{
    private const float RewardDelay = 0.5f;
    private const float RatingDelay = 2.5f;

    private Tag RatingRequest => TagOf("_delayed-update-game-progress");

    /// <param name="isNewArea">Whether the player has switched areas, rather than come from the home screen.</param>
    public void ShowStartupDialogs(bool isNewArea)
    {
        if (isNewArea)
        {
            UpdateGameProgress();
        }
        else
        {
            CheckDailyReward();
        }
        RefreshUnlockAreaDialog();
    }

    /// <summary>Shows the dialog for unlocking the current area if it is locked, and hides the dialog otherwise.</summary>
    public void RefreshUnlockAreaDialog()
    {
        if (World.CurrentArea?.IsLocked() == true)
        {
            unlockAreaDialog?.Show(playAnimate: false);
        }
        else
        {
            unlockAreaDialog?.Hide(playAnimate: false);
        }
    }

    /// <summary>Asks for a rating, once only, when the player has visited every area.</summary>
    private void UpdateGameProgress()
    {
        if (GameData.Player.RateGame)
        {
            return;
        }
        Stage.Tweens.Kill(RatingRequest);
        Stage.Tweens.Delay(RatingDelay, RatingRequest, () =>
        {
            if (GameData.World.Areas.TrueForAll(area => area.IsSetStarterHuman))
            {
                GameData.Player.RateGame = true;
                GameManager.GetPopup(PopupType.RateUs)?.SetActivate(true);
            }
        });
    }

    private void CheckDailyReward()
    {
        if (dailyRewardDialog is not { } dialog)
        {
            return;
        }
        bool isDue = GameData.IsTimeReached(GameConfig.DailyReward.TimeKey)
            && GameData.Quests[(int)QuestId.BasicTutorial_03].IsCompleted
            && World.CurrentArea?.IsLocked() == false;
        if (isDue)
        {
            ShowAfterDiscovery(dialog);
        }
        else
        {
            dialog.Hide(playAnimate: false);
        }
    }

    /// <summary>Shows a dialog after a moment, or when the discovery that is being announced has closed.</summary>
    private void ShowAfterDiscovery(UiDialog dialog) => Stage.Tweens.Delay(RewardDelay, dialog.Object.Id, () =>
    {
        if (discoveriesDialog is { IsDisplaying: true })
        {
            ShowAfterDiscovery(dialog);
            return;
        }
        dialog.Show(playAnimate: true);
    });
}
