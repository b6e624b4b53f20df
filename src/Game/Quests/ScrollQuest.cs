using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that the area continues beyond the edge of the screen. Scrolling it completes the quest.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>The strip along which the hand moves. The player can scroll with it, whatever is behind it.</summary>
    [Required] public TouchItem focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void SetupQuest() => focusBg.Pressed.Add(() => Play.Grab(focusBg.Finger!));

    protected override void CleanupQuest() => focusBg.Object.SetActive(false);

    protected override void Restore() => focusBg.Object.SetActive(false);

    protected static Wait UntilGiftDialogCloses() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    /// <summary>Shows how to scroll until the player has done so since the start, and lasts at least the given number of seconds.</summary>
    protected IEnumerator<Wait> ShowHint(float start, float seconds = 0)
    {
        if (Here == start)
        {
            focusBg.Position = focusBg.Position with { X = start };
            focusBg.Object.SetActive(true);
            Hand.Scroll(focusBg.Position);
            yield return Wait.Seconds(seconds);
            yield return Wait.Until(() => Here != start);
        }
    }
}
