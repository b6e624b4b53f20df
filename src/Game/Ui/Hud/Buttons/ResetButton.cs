namespace Marigold.Game;

/// <summary>Starts the whole game again, as it was saved or from the very beginning.</summary>
public sealed class ResetButton : GuardedButton
{
    private const float CoverTime = 1;

    /// <summary>All that the player has reached is lost.</summary>
    public bool resetGameData;

    protected override void Act()
    {
        GameManager.GetPopup(PopupType.Load)?.SetActivate(true);
        Stage.Tweens.Delay(CoverTime, DelayedCall, ReloadGame);
    }

    private void ReloadGame()
    {
        if (resetGameData)
        {
            GameData.ResetGameData();
        }
        Stage.Scenes.Load(Stage.Scenes.Current!);
    }
}
