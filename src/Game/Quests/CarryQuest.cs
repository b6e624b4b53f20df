using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows which item to put into a magic machine. Any other item that the machine accepts also completes the quest.</summary>
public abstract class CarryQuest : QuestManager
{
    private const float StartDelay = 1;

    /// <summary>The machine counts as in view up to this distance from the centre of the screen.</summary>
    private const float InViewDistance = 400;

    protected override int StepCount => 1;

    protected abstract HoldingSpot Spot { get; }
    protected abstract Item Thing { get; }
    protected abstract Vector2 Side { get; }

    protected override void SetupQuest() => Spot.OnOrganizeChildComplete.Add((_, _) => Finish(0));

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        yield return Wait.Seconds(StartDelay);
        while (Progress == 0)
        {
            bool isAtSpot = MathF.Abs(Spot.Position.X - Stage.Camera!.Position.X) < InViewDistance;
            if (isAtSpot && Dock.IsInParent(Thing.Object) && Thing.Holder is null)
            {
                ShowTool(Thing, Spot.DropPositionFor(Thing), interval: 2.5f);
            }
            else
            {
                ShowCarrying(isAtSpot);
            }
            yield return Wait.Step;
        }
    }

    /// <param name="isAtSpot">Whether the machine is in view. If so, the item is kept in view, too.</param>
    private void ShowCarrying(bool isAtSpot)
    {
        if (isAtSpot)
        {
            BringHere(Thing);
        }
        if (!Thing.Object.IsActive || Play.UiMode == UiMode.Menu)
        {
            Hand.Hide();
            return;
        }
        if (isAtSpot)
        {
            KeepInReach(Thing, static _ => true);
        }
        Hand.Carry(Thing, Spot.DropPositionFor(Thing), Side);
    }
}
