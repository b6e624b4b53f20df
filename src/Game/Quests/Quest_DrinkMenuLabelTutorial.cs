using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The board over the juicer has more recipes than one.</summary>
public sealed class Quest_DrinkMenuLabelTutorial : TapQuest
{
    [Required] public ObjectSwitcher drinkLabel = null!;

    protected override bool IsDone => drinkLabel.CurrentIndex != 0;

    protected override (Vector3 Place, Vector2 Side) Hint => (drinkLabel.Position, QuestPointer.FromLeft);

    protected override void Prepare()
    {
        drinkLabel.Unlock();
        drinkLabel.SetObject(0);
    }
}
