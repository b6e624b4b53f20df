using Marigold.Engine;

namespace Marigold.Game;

// A quest can close the menu and block scrolling. When it ends, it only removes its own locks, as the next quest may have set some.
public abstract partial class QuestManager
{
    /// <summary>Seconds for which the player can look at a change before the quest continues.</summary>
    protected const float LookPause = 1;

    private bool hasLockedMenu;
    private bool hasLockedScrolling;

    protected static PlayScreen Play => GameManager.GetPlayScreen()!;

    /// <summary>Closes the menu and keeps it closed. Tries repeatedly, as the menu ignores requests while it is moving.</summary>
    protected IEnumerator<Wait> CloseMenu()
    {
        UnlockMenu();
        while (Play.UiMode != UiMode.Normal)
        {
            Play.SwitchUiMode(UiMode.Normal, playAnimate: true);
            yield return Wait.Step;
        }
        LockMenu();
    }

    protected void LockMenu()
    {
        hasLockedMenu = true;
        Play.LockUiMode();
    }

    protected void UnlockMenu()
    {
        hasLockedMenu = false;
        Play.UnlockUiMode();
    }

    protected void LockScrolling()
    {
        hasLockedScrolling = true;
        Play.ResetTouch();
        Play.LockScreen();
    }

    protected void UnlockScrolling()
    {
        hasLockedScrolling = false;
        Play.ResetTouch();
        Play.UnlockScreen();
    }

    /// <summary>Moves the view to a section of the area at once, and blocks scrolling.</summary>
    protected void ShowSection(float section)
    {
        UnlockScrolling();
        Play.ScrollToSection(section);
        LockScrolling();
    }

    /// <summary>Scrolls the view to a place and pauses there for a moment.</summary>
    /// <param name="pace">Seconds per unit of distance.</param>
    protected IEnumerator<Wait> GlideTo(float x, float pace = 0.01f, float maxSeconds = 2.5f)
    {
        UnlockScrolling();
        float from = Stage.Camera!.Position.X;
        float seconds = Math.Clamp(MathF.Abs(from - x) * pace, 0, maxSeconds);
        for (float time = 0; time <= seconds;)
        {
            time += FrameClock.StepTime;
            Play.ResetTouch();
            Play.MoveCameraTo(float.Lerp(from, x, seconds == 0 ? 1 : Math.Clamp(time / seconds, 0, 1)));
            yield return Wait.Step;
        }
        LockScrolling();
        yield return Wait.Seconds(LookPause);
    }

    private void ReleaseScreen()
    {
        if (GameManager.GetPlayScreen() is null)
        {
            return; // the play screen is being destroyed
        }
        if (hasLockedMenu)
        {
            UnlockMenu();
        }
        if (hasLockedScrolling)
        {
            UnlockScrolling();
        }
    }
}
