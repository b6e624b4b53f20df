using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that a room goes on where the picture ends. It is done as soon as the room has moved.</summary>
public abstract class ScrollQuest : QuestManager
{
    /// <summary>Behind the hand: the way that it goes.</summary>
    [Required] public SceneObject focusBg = null!;

    protected override int StepCount => 1;

    protected float Here => Stage.Camera!.Position.X;

    protected override void CleanupQuest() => focusBg.SetActive(false);

    protected override void Restore() => focusBg.SetActive(false);

    protected static Wait UntilPresentIsOpened() => Wait.Until(static () => Play.surpriseRewardDialog is not { IsDisplaying: true });

    protected void ShowHint()
    {
        focusBg.Position = focusBg.Position with { X = Here };
        focusBg.SetActive(true);
        Hand.Scroll(new Vector3(Here, 0, 0));
    }
}
