using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// A quest can close the menu and block scrolling. When it ends, it only removes its own locks, as the next quest may have set some.
public abstract partial class QuestManager
{
    /// <summary>Seconds for which the player can look at a change before the quest continues.</summary>
    protected const float LookPause = 1;

    /// <summary>How far the scrolling hand is below the centre of its touch area.</summary>
    private const float HandOffset = 20;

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

    /// <summary>Lets the player scroll with this touch area, whatever is behind it.</summary>
    protected static void EnableScrolling(TouchItem touchArea) => touchArea.Pressed.Add(() => Play.Grab(touchArea.Finger!));

    /// <summary>Shows how to scroll the area. The hand moves near the floor, where it hides no faces.</summary>
    /// <param name="touchArea">The touch area behind the hand, with which the player can scroll.</param>
    protected void ShowScrollHint(TouchItem touchArea, bool isNeeded)
    {
        if (!isNeeded)
        {
            Hand.Hide();
            touchArea.Object.SetActive(false);
            return;
        }
        touchArea.Position = touchArea.Position with { X = Stage.Camera!.Position.X };
        touchArea.Object.SetActive(Hand.Scroll(touchArea.Position - new Vector3(0, HandOffset, 0)));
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
