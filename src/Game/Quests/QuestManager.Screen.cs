using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// A quest can keep the menu closed and the room still, so that a child sees what it is shown. What it took it gives back, however it ends,
// and only that: the next quest may hold the screen already.
public abstract partial class QuestManager
{
    protected const float Look = 1;

    /// <summary>So far the hand that pulls the room is below the middle of its way.</summary>
    private const float HandBelow = 20;

    private bool holdsMenu;
    private bool holdsScreen;

    protected static PlayScreen Play => GameManager.GetPlayScreen()!;

    /// <summary>Closes the menu for as long as it takes. While the menu moves it hears nobody, so it is told again.</summary>
    protected IEnumerator<Wait> CloseMenu()
    {
        AllowMenu();
        while (Play.UiMode != UiMode.Normal)
        {
            Play.SwitchUiMode(UiMode.Normal, playAnimate: true);
            yield return Wait.Step;
        }
        KeepMenu();
    }

    protected void KeepMenu()
    {
        holdsMenu = true;
        Play.LockUiMode();
    }

    protected void AllowMenu()
    {
        holdsMenu = false;
        Play.UnlockUiMode();
    }

    protected void HoldScreen()
    {
        holdsScreen = true;
        Play.ResetTouch();
        Play.LockScreen();
    }

    protected void AllowScrolling()
    {
        holdsScreen = false;
        Play.ResetTouch();
        Play.UnlockScreen();
    }

    /// <summary>Shows a place of the area at once, and stays there.</summary>
    protected void ShowSection(float section)
    {
        AllowScrolling();
        Play.ScrollToSection(section);
        HoldScreen();
    }

    /// <summary>Takes the child to a place, and lets it look for a moment.</summary>
    /// <param name="pace">Seconds for each unit of the way.</param>
    protected IEnumerator<Wait> GlideTo(float x, float pace = 0.01f, float most = 2.5f)
    {
        AllowScrolling();
        float from = Stage.Camera!.Position.X;
        float seconds = Math.Clamp(MathF.Abs(from - x) * pace, 0, most);
        for (float time = 0; time <= seconds;)
        {
            time += FrameClock.StepTime;
            Play.ResetTouch();
            Play.MoveCameraTo(float.Lerp(from, x, seconds == 0 ? 1 : Math.Clamp(time / seconds, 0, 1)));
            yield return Wait.Step;
        }
        HoldScreen();
        yield return Wait.Seconds(Look);
    }

    /// <summary>From now on a finger pulls the room by this way, whatever stands there.</summary>
    protected static void LetPull(TouchItem way) => way.Pressed.Add(() => Play.Grab(way.Finger!));

    /// <summary>The hand pulls the room, along the floor, where it hides no face.</summary>
    /// <param name="way">Lies behind the hand.</param>
    protected void ShowPull(TouchItem way, bool isNeeded)
    {
        if (!isNeeded)
        {
            Hand.Hide();
            way.Object.SetActive(false);
            return;
        }
        way.Position = way.Position with { X = Stage.Camera!.Position.X };
        way.Object.SetActive(Hand.Scroll(way.Position - new Vector3(0, HandBelow, 0)));
    }

    private void ReleaseScreen()
    {
        if (GameManager.GetPlayScreen() is null)
        {
            return; // the whole play is being taken apart
        }
        if (holdsMenu)
        {
            AllowMenu();
        }
        if (holdsScreen)
        {
            AllowScrolling();
        }
    }
}
