using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows which thing belongs in a magic machine. Any other that suits it is as good.</summary>
public abstract class CarryQuest : QuestManager
{
    private const float FirstLook = 1;

    /// <summary>The machine is in view when it is no farther than this from the middle of the picture.</summary>
    private const float Near = 400;

    protected override int StepCount => 1;

    protected abstract HoldingSpot Spot { get; }
    protected abstract Item Thing { get; }
    protected abstract Vector2 Side { get; }

    protected override void SetupQuest() => Spot.OnOrganizeChildComplete.Add((_, _) => Finish(0));

    protected override IEnumerator<Wait> CreateQuestRoutine()
    {
        yield return Wait.Seconds(FirstLook);
        while (Progress == 0)
        {
            bool isAtSpot = MathF.Abs(Spot.Position.X - Stage.Camera!.Position.X) < Near;
            if (isAtSpot && Dock.IsInParent(Thing.Object))
            {
                ShowTool(Thing, Spot.PlaceToLetGo(Thing), every: 2.5f);
            }
            else
            {
                ShowWay(isAtSpot);
            }
            yield return Wait.Step;
        }
    }

    /// <param name="isAtSpot">The machine is in view: then the thing is fetched, also from the other end of the room.</param>
    private void ShowWay(bool isAtSpot)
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
        Hand.Carry(Thing, Spot.PlaceToLetGo(Thing), Side);
    }
}
