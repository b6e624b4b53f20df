namespace Marigold.Game;

// When the game is saved, and who hears that it can't be.
public sealed partial class GameManager
{
    /// <summary>Seconds. No power cut costs more play than that.</summary>
    private const float BetweenSaves = 60;

    /// <summary>Tells a grown-up what to do.</summary>
    public MessageDialog? notSavedDialog;

    private bool isNotSavedTold;

    protected override void OnPause(bool isPaused)
    {
        if (isPaused)
        {
            Save();
        }
    }

    protected override void OnQuit() => Save();

    private static void Save()
    {
        World.CurrentArea?.MemoAll();
        GameData.SaveAll();
    }

    private static void SaveNowAndThen()
    {
        World.CurrentArea?.MemoAll();
        GameData.SaveSoon();
    }

    /// <summary>Once is enough: the child wants to play on.</summary>
    private void TellIfNotSaved()
    {
        if (GameData.IsNotSaved && !isNotSavedTold)
        {
            isNotSavedTold = true;
            notSavedDialog?.Show(playAnimate: true);
        }
    }
}
