/*
 * Keeps the hand on the board until its index is no longer 0, which the routine in TapQuest checks
 * on each step.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that the board above the juicer has several recipes.</summary>
public sealed class Quest_DrinkMenuLabelTutorial : TapQuest
{
    [Required] public ObjectSwitcher drinkLabel = null!;

    protected override bool IsDone => drinkLabel.CurrentIndex != 0;

    protected override (Vector3 Place, Vector2 Side) Hint => (drinkLabel.Position, QuestPointer.FromLeft);

    protected override void Prepare()
    {
        drinkLabel.Unlock();
        // Any other index would complete the quest at once.
        drinkLabel.SetObject(0);
    }
}
