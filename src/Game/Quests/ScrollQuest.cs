using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a room goes on where the picture ends. It is done as soon as the room has moved.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>Behind the hand: the way that it goes.</summary>
    [Required] public TouchItem focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void SetupQuest() => LetPull(focusBg);

    protected override void CleanupQuest() => focusBg.Object.SetActive(false);

    protected override void Restore() => focusBg.Object.SetActive(false);

    protected static Wait UntilPresentIsOpened() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    /// <summary>Shows how, until the room has moved, and lets look around for so long at least. Behind a dialog nobody sees it.</summary>
    protected IEnumerator<Wait> ShowHint(float start, float seconds = 0)
    {
        for (float time = 0; time < seconds || Here == start; time += FrameClock.StepTime)
        {
            ShowPull(focusBg, isNeeded: Here == start);
            yield return Wait.Step;
        }
    }
}
