using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a room goes on where the picture ends. It is done as soon as the room has moved.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>So far the hand is below the middle of its way.</summary>
    private const float HandBelow = 20;

    /// <summary>
    /// Behind the hand: the way that it goes, along the floor, where a room can always be pulled and where it hides no face. A finger pulls
    /// the room by it, whatever stands there.
    /// </summary>
    [Required] public TouchItem focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void SetupQuest() => focusBg.Pressed.Add(() => Play.Grab(focusBg.Finger!));

    protected override void CleanupQuest() => focusBg.Object.SetActive(false);

    protected override void Restore() => focusBg.Object.SetActive(false);

    protected static Wait UntilPresentIsOpened() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    /// <summary>Shows how, until the room has moved, and lets look around for so long at least. Behind a dialog nobody sees it.</summary>
    protected IEnumerator<Wait> ShowHint(float start, float seconds = 0)
    {
        var way = focusBg.Position with { X = start };
        focusBg.Position = way;
        for (float time = 0; time < seconds || Here == start; time += FrameClock.StepTime)
        {
            bool isNeeded = Here == start;
            if (!isNeeded)
            {
                Hand.Hide();
            }
            focusBg.Object.SetActive(isNeeded && Hand.Scroll(way - new Vector3(0, HandBelow, 0)));
            yield return Wait.Step;
        }
    }
}
