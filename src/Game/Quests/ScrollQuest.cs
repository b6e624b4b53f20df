using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that the area continues beyond the edge of the screen. Scrolling it completes the quest.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>The touch area behind the hand, with which the player can scroll.</summary>
    [Required] public TouchItem focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void SetupQuest() => EnableScrolling(focusBg);

    protected override void CleanupQuest() => focusBg.Object.SetActive(false);

    protected override void Restore() => focusBg.Object.SetActive(false);

    protected static Wait UntilGiftDialogCloses() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    /// <summary>Shows how to scroll until the player does, and lasts at least the given number of seconds.</summary>
    protected IEnumerator<Wait> ShowHint(float start, float seconds = 0)
    {
        for (float time = 0; time < seconds || Here == start; time += FrameClock.StepTime)
        {
            ShowScrollHint(focusBg, isNeeded: Here == start);
            yield return Wait.Step;
        }
    }
}
