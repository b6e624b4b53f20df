using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a room goes on where the picture ends. It is done as soon as the room has moved.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>Behind the hand: the way that it goes. A finger pulls the room by it, whatever stands there.</summary>
    [Required] public TouchItem focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void SetupQuest() => focusBg.Pressed.Add(() => Play.Grab(focusBg.Finger!));

    protected override void CleanupQuest() => focusBg.Object.SetActive(false);

    protected override void Restore() => focusBg.Object.SetActive(false);

    protected static Wait UntilPresentIsOpened() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    protected void ShowHint()
    {
        focusBg.Position = focusBg.Position with { X = Here };
        focusBg.Object.SetActive(true);
        Hand.Scroll(new Vector3(Here, 0, 0));
    }
}
