using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The board over the stove has more recipes than one. What is hidden beside it has to wait.</summary>
public sealed class Quest_FoodMenuLabelTutorial : TapQuest
{
    [Required] public ObjectSwitcher foodLabel = null!;
    [Required] public StickerSpot foodLabelStickerSpot = null!;
    [Required] public SecretSpot foodLabelSecretSpot = null!;

    protected override bool IsDone => foodLabel.CurrentIndex != 0;

    protected override (Vector3 Place, Vector2 Side) Hint => (foodLabel.Position + new Vector3(-20, 20, 0), QuestPointer.FromRight);

    protected override void SetupQuest() => SetRestShown(false);

    protected override void Restore() => SetRestShown(true);

    protected override void Prepare()
    {
        foodLabel.Unlock();
        foodLabel.SetObject(0);
    }

    private void SetRestShown(bool isShown)
    {
        foodLabelStickerSpot.Object.SetActive(isShown);
        foodLabelSecretSpot.Object.SetActive(isShown);
    }
}
