using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows which item to put into a magic machine. Any other item that the machine accepts also completes the quest.</summary>
public abstract class CarryQuest : QuestManager
{
    private const float StartDelay = 1;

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
            if (Thing.Object.IsActive)
            {
                if (Play.UiMode == UiMode.Menu)
                {
                    KeepBesideTabs(Thing);
                }
                Hand.Carry(Thing, Spot.DropPositionFor(Thing), Side);
            }
            else
            {
                Hand.Hide(); // it is in another area
            }
            yield return Wait.Step;
        }
    }
}
