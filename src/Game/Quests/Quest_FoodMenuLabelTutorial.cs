using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows that the board above the stove has several recipes. The secrets next to it are hidden during the quest.</summary>
public sealed class Quest_FoodMenuLabelTutorial : TapQuest
{
    [Required] public ObjectSwitcher foodLabel = null!;
    [Required] public StickerSpot foodLabelStickerSpot = null!;
    [Required] public SecretSpot foodLabelSecretSpot = null!;

    protected override bool IsDone => foodLabel.CurrentIndex != 0;

    protected override (Vector3 Place, Vector2 Side) Hint => (foodLabel.Position + new Vector3(-20, 20, 0), QuestPointer.FromRight);

    protected override void SetupQuest() => SetSecretsShown(false);

    protected override void Restore() => SetSecretsShown(true);

    protected override void Prepare()
    {
        foodLabel.Unlock();
        foodLabel.SetObject(0);
    }

    private void SetSecretsShown(bool isShown)
    {
        foodLabelStickerSpot.Object.SetActive(isShown);
        foodLabelSecretSpot.Object.SetActive(isShown);
    }
}
