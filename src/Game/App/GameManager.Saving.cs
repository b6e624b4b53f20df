namespace Marigold.Game;

// When the game is saved, and the warning if it can't be.
public sealed partial class GameManager
{
    /// <summary>Seconds between automatic saves, and so the most progress that a power cut can cost.</summary>
    private const float SaveInterval = 60;

    /// <summary>Tells parents what to do when the game can't be saved.</summary>
    public MessageDialog? notSavedDialog;

    private bool hasWarned;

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

    private static void AutoSave()
    {
        World.CurrentArea?.MemoAll();
        GameData.SaveSoon();
    }

    /// <summary>Shows the warning only once, so that it doesn't keep interrupting the game.</summary>
    private void WarnIfNotSaved()
    {
        if (GameData.HasSaveFailed && !hasWarned)
        {
            hasWarned = true;
            notSavedDialog?.Show(playAnimate: true);
        }
    }
}
