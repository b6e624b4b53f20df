using Marigold.Engine;

namespace Marigold.Game;

// What the screen has to tell once the curtain is up: a present for today, a lock, or a question.
public sealed partial class PlayScreen
{
    private const float RewardDelay = 0.5f;
    private const float QuestionDelay = 2.5f;

    private Tag Question => TagOf("_delayed-update-game-progress");

    /// <param name="isNewArea">One came here from another area, not from home.</param>
    public void ShowNews(bool isNewArea)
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

    /// <summary>While the area is locked, its dialog bars the way.</summary>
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

    /// <summary>Whoever has seen all areas is asked once how she likes the game.</summary>
    private void UpdateGameProgress()
    {
        if (GameData.Player.RateGame)
        {
            return;
        }
        Stage.Tweens.Kill(Question);
        Stage.Tweens.Delay(QuestionDelay, Question, () =>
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
            Stage.Tweens.Delay(RewardDelay, dialog.Object.Id, () => dialog.Show(playAnimate: true));
        }
        else
        {
            dialog.Hide(playAnimate: false);
        }
    }
}
