using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows which thing belongs into a magic machine. Any other that suits it is as good.</summary>
public abstract class CarryQuest : QuestManager
{
    private const float FirstLook = 1;

    /// <summary>So far beside the middle of the picture the machine may be when the hand looks for what it wants.</summary>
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
            else if (Thing.Object.IsActive && Play.UiMode == UiMode.Normal)
            {
                if (isAtSpot)
                {
                    KeepInReach(Thing, static _ => true); // it may have been left at the other end of the room
                }
                Hand.Carry(Thing, Spot.PlaceToLetGo(Thing), Side);
            }
            else
            {
                Hand.Hide();
            }
            yield return Wait.Step;
        }
    }
}
