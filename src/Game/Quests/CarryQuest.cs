using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows which thing belongs into a magic machine. Any other that suits it is as good.</summary>
public abstract class CarryQuest : QuestManager
{
    private const float FirstLook = 1;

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
            if (Thing.Object.IsActive && Play.UiMode == UiMode.Normal)
            {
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
