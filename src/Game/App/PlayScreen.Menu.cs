using Marigold.Engine;

namespace Marigold.Game;

// The menu: the room is lifted, the dock comes up below it, and the buttons fly out of the one that closes it again.
public sealed partial class PlayScreen
{
    public UiObject? openMenuButton;
    public UiObject? closeMenuButton;

    /// <summary>Fills the screen behind the room: a tap on empty ground closes the menu, too.</summary>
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

    /// <summary>The counters, one for each kind of money.</summary>
    [KeyedBy(typeof(Currency))] public List<MoneyPanel?> moneyPanels = [];

    /// <summary>So high the dock is.</summary>
    private const float Lift = 250;
    private const float LiftTime = 0.5f;
    private const float SwitchTime = 1;

    private bool isLockUiMode;

    public UiMode UiMode { get; private set; }

    private Tag Switching => TagOf("_delayed-call");
    private Tag MenuCalls => menuUiModeObject.Id;

    /// <summary>All that the menu shows: how it comes, and how many seconds after the menu button it comes and goes.</summary>
    private Entrance[] MenuWidgets => field ??=
    [
        new(dockPanel, Way.Slide, 0.5f, 0, 0),
        new(dockBgPanel, Way.Slide, 0.5f, 0, 0),
        new(closeMenuButton, Way.Grow, 0.25f, 0, 0.75f),
        new(homeButton, Way.FlyOut, 0.5f, 0.5f, 0),
        new(bookButton, Way.FlyOut, 0.5f, 0.5f, 0),
        new(iapShopButton, Way.FlyOut, 0.5f, 0.5f, 0),
        new(MoneyPanelOf(Currency.Star), Way.Slide, 0.25f, 0.45f, 0.25f),
        new(MoneyPanelOf(Currency.Heart), Way.Slide, 0.25f, 0.3f, 0.5f),
        new(MoneyPanelOf(Currency.Diamond), Way.Slide, 0.25f, 0.15f, 0.75f),
        new(refillStarButton, Way.Grow, 0.25f, 0.75f, 0),
        new(refillHeartButton, Way.Grow, 0.25f, 0.75f, 0),
        new(refillDiamondButton, Way.Grow, 0.25f, 0.75f, 0),
        new(bookNotificationPanel, Way.Appear, 0, 0.75f, 0),
        new(closeMenuFsButton, Way.Appear, 0, 1, 0),
    ];

    private Entrance[] NormalWidgets => field ??=
    [
        new(openMenuButton, Way.Grow, 0.25f, 1, 0),
        new(areaTimeCounterPanel, Way.Slide, 0.5f, 1, 0),
    ];

    private enum Way
    {
        Slide,
        Grow,

        /// <summary>Out of the button that closes the menu, and back into it.</summary>
        FlyOut,
        Appear,
    }

    public MoneyPanel? MoneyPanelOf(Currency currency) => moneyPanels.ElementAtOrDefault((int)currency);

    public void LockUiMode() => SetLockUiMode(true);

    public void UnlockUiMode() => SetLockUiMode(false);

    /// <summary>Closes the menu at once, whatever was going on.</summary>
    public void ResetUiMode()
    {
        Stage.Tweens.Kill(Switching);
        UnlockUiMode();
        SwitchUiMode(UiMode.Normal, playAnimate: false);
    }

    /// <summary>Opens or closes the menu. While it still moves, nothing does.</summary>
    public void SwitchUiMode(UiMode mode, bool playAnimate)
    {
        if (isLockUiMode || Stage.Tweens.IsRunning(Switching))
        {
            return;
        }
        if (playAnimate)
        {
            Stage.Tweens.Delay(SwitchTime, Switching, () => { });
        }
        UiMode = mode;
        GameManager.TriggerEvent(GameEvent.SwitchUiMode);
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
        Stage.Tweens.Kill(MenuCalls);
        LiftRoom(isMenu, playAnimate);
        Bring(NormalWidgets, !isMenu, playAnimate);
        Bring(MenuWidgets, isMenu, playAnimate);
    }

    /// <summary>The button shakes its head then, rather than sounding as if the menu came.</summary>
    private void SetLockUiMode(bool isLocked)
    {
        isLockUiMode = isLocked;
        (openMenuButton as UiButton)?.uiItem.Enabled = !isLocked;
    }

    private void LiftRoom(bool up, bool playAnimate)
    {
        var camera = ScreenCamera!.Object;
        float y = up ? -Lift : 0;
        Stage.Tweens.Kill(camera.Id);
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

    private void Bring(Entrance[] entrances, bool show, bool playAnimate)
    {
        foreach (var entrance in entrances)
        {
            if (entrance.Widget is not { } widget)
            {
                continue;
            }
            if (!playAnimate)
            {
                SetShown(widget, show);
                continue;
            }
            float delay = show ? entrance.Comes : entrance.Goes;
            if (delay == 0)
            {
                Move(entrance, widget, show);
            }
            else
            {
                Stage.Tweens.Delay(delay, MenuCalls, () => Move(entrance, widget, show));
            }
        }
    }

    private void Move(Entrance entrance, UiObject widget, bool show)
    {
        var moved = widget.Object;
        if (widget.IsDisplaying == show && !Stage.Tweens.IsRunning(moved.Id))
        {
            return;
        }
        Stage.Tweens.Kill(moved.Id);
        var ease = show ? Ease.Spring : Ease.Soft;
        switch (entrance.Way)
        {
            case Way.Slide:
                var target = show ? widget.ShowPosition : widget.HidePosition;
                Stage.Tweens.MoveLocal(moved, target, entrance.Time, moved.Id).Then(() => SetShown(widget, show));
                break;
            case Way.Grow:
                moved.LocalPosition = widget.ShowPosition;
                moved.LocalScale = show ? default : moved.LocalScale;
                Stage.Tweens.Scale(moved, new(show ? 1 : 0), entrance.Time, moved.Id).With(ease).Then(() => SetShown(widget, show));
                break;
            case Way.FlyOut:
                var behindButton = (closeMenuButton ?? widget).ShowPosition + new System.Numerics.Vector3(0, 0, 0.1f);
                moved.LocalPosition = show ? behindButton : moved.LocalPosition;
                Stage.Tweens.MoveLocal(moved, show ? widget.ShowPosition : behindButton, entrance.Time, moved.Id).With(ease)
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

    private sealed record Entrance(UiObject? Widget, Way Way, float Time, float Comes, float Goes);
}
