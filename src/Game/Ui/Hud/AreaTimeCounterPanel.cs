/*
 * RefreshTimeCounter runs on enabling and whenever an area is switched or unlocked, and starts a
 * tick per second if the current area is open for a limited time. Each tick rewrites the text
 * while the limit lasts. The first tick after it hides the counter and, if the area is now locked,
 * resets the play screen and raises LockArea.
 */
using System.Globalization;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Counts down the time until an area that was opened by a video is locked again.</summary>
public sealed class AreaTimeCounterPanel : UiObject
{
    [Required] public SceneObject timeCounterObject = null!;
    [Required] public Text timeCounterText = null!;

    private static bool IsTimeLimit => World.CurrentArea?.IsTimeLimit() == true;

    protected override void OnObjectAwake()
    {
        WhileListening(GameEvent.SwitchArea, RefreshTimeCounter);
        WhileListening(GameEvent.UnlockArea, RefreshTimeCounter);
    }

    protected override void OnObjectEnable() => RefreshTimeCounter();

    private void RefreshTimeCounter()
    {
        timeCounterObject.SetActive(IsTimeLimit);
        // Cancelled first, so that repeated events don't leave several ticks running.
        CancelInvoke(TickTimeCounter);
        if (IsTimeLimit)
        {
            InvokeRepeating(TickTimeCounter, 0, 1);
        }
    }

    private void TickTimeCounter()
    {
        if (IsTimeLimit)
        {
            var left = GameData.World.Areas[(int)World.CurrentArea!.AreaId].LockTime - GameData.Clock.Now;
            // One hour and five minutes read 1:05:00, five minutes 05:00.
            timeCounterText.text = left.ToString(left.Hours > 0 ? @"h\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
            return;
        }
        // IsTimeLimit is false by now, so this hides the counter and ends the ticks.
        RefreshTimeCounter();
        // The limit also ends when the game is bought; the area is then not locked, and nothing is
        // reset.
        if (World.CurrentArea?.IsLocked() == true && GameManager.GetPlayScreen() is { } play)
        {
            play.UnlockScreen();
            play.ResetUiMode();
            play.HideAllDialogs(playAnimate: false);
            play.RefreshUnlockAreaDialog();
            GameManager.TriggerEvent(GameEvent.LockArea);
        }
    }
}
