namespace Marigold.Game;

/// <summary>Restarts the game, either from the saved state or from the very beginning.</summary>
public sealed class ResetButton : GuardedButton
{
    private const float CoverTime = 1;

    /// <summary>Whether all progress is reset.</summary>
    public bool resetGameData;

    protected override void Act()
    {
        GameManager.GetPopup(PopupType.Load)?.SetActivate(true);
        Stage.Scenes.ReadAhead(Stage.Scenes.Current!); // otherwise the old game would play on for a while, and save into the new one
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
