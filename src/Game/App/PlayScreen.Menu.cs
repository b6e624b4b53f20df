/*
 * Switches between the normal view and the menu through SwitchUiMode, which records the mode,
 * moves the camera and hands two tables of transitions to SetShown, one to show and one to hide.
 * Each transition starts at once or after its delay; Animate then moves the widget, and Show or
 * Hide settles its state at the end. Three kinds of tags keep this apart: Switching refuses
 * further switches for a while, MenuCalls holds the delayed starts, and an object's id marks its
 * own movement.
 */
using Marigold.Engine;

namespace Marigold.Game;

// The menu. When it opens, the area moves up, the dock appears below it, and the buttons fly out of the close button.
public sealed partial class PlayScreen
{
    public UiObject? openMenuButton;
    public UiObject? closeMenuButton;

    /// <summary>Fills the screen behind the area, so that a tap on empty ground closes the menu, too.</summary>
    public UiObject? closeMenuFsButton;
    public UiObject? homeButton;
    public UiObject? bookButton;
    public UiObject? iapShopButton;
    public UiObject? refillStarButton;
    public UiObject? refillHeartButton;
    public UiObject? refillDiamondButton;
    public UiObject? areaTimeCounterPanel;
    public UiObject? bookNotificationPanel;
    public DockPanel? dockPanel;
    public UiObject? dockBgPanel;

    /// <summary>The money counters, one per currency.</summary>
    [KeyedBy(typeof(Currency))] public List<MoneyPanel?> moneyPanels = [];

    /// <summary>How far the area moves up: the height of the dock.</summary>
    private const float Lift = 250;
    private const float LiftTime = 0.5f;
    /// <summary>
    /// Seconds during which a further animated switch is refused. Some widgets take longer: the
    /// open button waits 1 second and then grows for 0.25. A switch in that time has to cancel or
    /// replace what is left.
    /// </summary>
    private const float SwitchTime = 1;

    private bool isLockUiMode;

    public UiMode UiMode { get; private set; }

    private Tag Switching => TagOf("_delayed-call");
    /// <summary>
    /// One tag for all delayed starts, so that a new switch can cancel them together.
    /// </summary>
    private Tag MenuCalls => menuUiModeObject.Id;

    /// <summary>How the menu's widgets appear and disappear, and with which delays.</summary>
    private Transition[] MenuWidgets => field ??=
    [
        new(dockPanel, TransitionKind.Slide, 0.5f, 0, 0),
        new(dockBgPanel, TransitionKind.Slide, 0.5f, 0, 0),
        new(closeMenuButton, TransitionKind.Grow, 0.25f, 0, 0.75f),
        new(homeButton, TransitionKind.FlyOut, 0.5f, 0.5f, 0),
        new(bookButton, TransitionKind.FlyOut, 0.5f, 0.5f, 0),
        new(iapShopButton, TransitionKind.FlyOut, 0.5f, 0.5f, 0),
        new(MoneyPanelOf(Currency.Star), TransitionKind.Slide, 0.25f, 0.45f, 0.25f),
        new(MoneyPanelOf(Currency.Heart), TransitionKind.Slide, 0.25f, 0.3f, 0.5f),
        new(MoneyPanelOf(Currency.Diamond), TransitionKind.Slide, 0.25f, 0.15f, 0.75f),
        new(refillStarButton, TransitionKind.Grow, 0.25f, 0.75f, 0),
        new(refillHeartButton, TransitionKind.Grow, 0.25f, 0.75f, 0),
        new(refillDiamondButton, TransitionKind.Grow, 0.25f, 0.75f, 0),
        new(bookNotificationPanel, TransitionKind.Appear, 0, 0.75f, 0),
        new(closeMenuFsButton, TransitionKind.Appear, 0, 1, 0),
    ];

    /// <summary>
    /// Built on first use and then kept, so a widget assigned to its field later isn't picked up.
    /// These widgets wait 1 second to appear, which is when the last of the menu has gone: 0.75 of
    /// delay plus 0.25 of movement.
    /// </summary>
    private Transition[] NormalWidgets => field ??=
    [
        new(openMenuButton, TransitionKind.Grow, 0.25f, 1, 0),
        new(areaTimeCounterPanel, TransitionKind.Slide, 0.5f, 1, 0),
    ];

    private enum TransitionKind
    {
        /// <summary>
        /// Travels between the widget's own hide and show positions.
        /// </summary>
        Slide,
        /// <summary>
        /// Scales up from nothing, or down to it, in place.
        /// </summary>
        Grow,

        /// <summary>Moves out of the close button, and back into it.</summary>
        FlyOut,
        Appear,
    }

    /// <summary>
    /// Null for a currency without a panel; its transition is then skipped.
    /// </summary>
    public MoneyPanel? MoneyPanelOf(Currency currency) => moneyPanels.ElementAtOrDefault((int)currency);

    public void LockUiMode() => isLockUiMode = true;

    public void UnlockUiMode() => isLockUiMode = false;

    /// <summary>Closes the menu at once, even if it is locked or still moving.</summary>
    public void ResetUiMode()
    {
        // Both obstacles must go first, because SwitchUiMode returns without effect on either.
        Stage.Tweens.Kill(Switching);
        UnlockUiMode();
        SwitchUiMode(UiMode.Normal, playAnimate: false);
    }

    /// <summary>Opens or closes the menu. Does nothing while the menu is locked or still moving.</summary>
    public void SwitchUiMode(UiMode mode, bool playAnimate)
    {
        if (isLockUiMode || Stage.Tweens.IsRunning(Switching))
        {
            return;
        }
        if (playAnimate)
        {
            // Nothing happens when this delay ends. It only has to run, so that the check above
            // refuses another switch.
            Stage.Tweens.Delay(SwitchTime, Switching, () => { });
        }
        UiMode = mode;
        GameManager.TriggerEvent(GameEvent.SwitchUiMode);
        // TouchScroll pauses while the menu is open, so a glide kept here would carry on once it
        // closes.
        ResetTouch();
        bool isMenu = mode == UiMode.Menu;
        if (isMenu)
        {
            newAreaDialog?.Hide(playAnimate);
        }
        else
        {
            HideMenuDialogs(playAnimate);
        }
        // Starts left over from the previous switch would work against the new mode. This has to
        // come before SetShown queues new ones under the same tag.
        Stage.Tweens.Kill(MenuCalls);
        LiftArea(isMenu, playAnimate);
        SetShown(NormalWidgets, !isMenu, playAnimate);
        SetShown(MenuWidgets, isMenu, playAnimate);
    }

    private void LiftArea(bool up, bool playAnimate)
    {
        var camera = ScreenCamera!.Object;
        // The camera goes down by the height of the dock, which makes the area seem to move up.
        float y = up ? -Lift : 0;
        Stage.Tweens.Kill(camera.Id);
        // The dock is active before the area uncovers it, and is switched off only after the area
        // has come down again.
        if (up)
        {
            dockPanel?.SetDockActivate(true);
        }
        if (playAnimate)
        {
            Stage.Tweens.MoveLocalY(camera, y, LiftTime, camera.Id).Then(() => dockPanel?.SetDockActivate(up));
        }
        else
        {
            camera.LocalPosition = camera.LocalPosition with { Y = y };
            dockPanel?.SetDockActivate(up);
        }
    }

    private void SetShown(Transition[] transitions, bool show, bool playAnimate)
    {
        foreach (var transition in transitions)
        {
            if (transition.Widget is not { } widget)
            {
                continue;
            }
            if (!playAnimate)
            {
                SetShown(widget, show);
                continue;
            }
            // When the menu opens, the star counter starts at 0.45 and slides for 0.25, so it is
            // in place at 0.7, just before its refill button grows at 0.75.
            float delay = show ? transition.ShowDelay : transition.HideDelay;
            if (delay == 0)
            {
                Animate(transition, widget, show);
            }
            else
            {
                Stage.Tweens.Delay(delay, MenuCalls, () => Animate(transition, widget, show));
            }
        }
    }

    private void Animate(Transition transition, UiObject widget, bool show)
    {
        var moved = widget.Object;
        // The state is settled only when a movement ends, so during one IsDisplaying may still
        // give the old answer. Then the new movement must replace the running one.
        if (widget.IsDisplaying == show && !Stage.Tweens.IsRunning(moved.Id))
        {
            return;
        }
        Stage.Tweens.Kill(moved.Id);
        var ease = show ? Ease.Spring : Ease.Soft;
        switch (transition.Kind)
        {
            case TransitionKind.Slide:
                var target = show ? widget.ShowPosition : widget.HidePosition;
                Stage.Tweens.MoveLocal(moved, target, transition.Time, moved.Id).Then(() => SetShown(widget, show));
                break;
            case TransitionKind.Grow:
                moved.LocalPosition = widget.ShowPosition;
                // Growing starts from zero, but shrinking starts from the present size, so an
                // interrupted growth turns back without a jump.
                moved.LocalScale = show ? default : moved.LocalScale;
                Stage.Tweens.Scale(moved, new(show ? 1 : 0), transition.Time, moved.Id).With(ease).Then(() => SetShown(widget, show));
                break;
            case TransitionKind.FlyOut:
                // Slightly offset in depth from the close button. Without that button, the widget
                // uses its own place and hardly moves.
                var behindButton = (closeMenuButton ?? widget).ShowPosition + new System.Numerics.Vector3(0, 0, 0.1f);
                // On the way back it starts from wherever it is, even in mid-flight.
                moved.LocalPosition = show ? behindButton : moved.LocalPosition;
                Stage.Tweens.MoveLocal(moved, show ? widget.ShowPosition : behindButton, transition.Time, moved.Id).With(ease)
                    .Then(() => SetShown(widget, show));
                break;
            default:
                SetShown(widget, show);
                break;
        }
    }

    private static void SetShown(UiObject widget, bool shown)
    {
        if (shown)
        {
            widget.Show(false);
        }
        else
        {
            widget.Hide(false);
        }
    }

    /// <summary>
    /// A null widget is passed over. Times are in seconds, and a delay of 0 starts the movement
    /// within the same call.
    /// </summary>
    private sealed record Transition(UiObject? Widget, TransitionKind Kind, float Time, float ShowDelay, float HideDelay);
}
