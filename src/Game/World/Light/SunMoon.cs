using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A disc with the sun on one side and the moon on the other. A tap on the upper one switches between day and night.</summary>
public sealed class SunMoon : CycleFollower
{
    [Required] public TouchItem SunUiItem { get; set; } = null!;
    [Required] public TouchItem MoonUiItem { get; set; } = null!;
    public bool starterLockState;
    public Sound? duskShotSound;
    public Sound? dawnShotSound;

    public bool IsLocked { get; private set; }

    public void Lock() => SetLocked(true);

    public void Unlock() => SetLocked(false);

    public void SwitchTimeCycle(DayNightCycle cycle, bool playAnimate)
    {
        if (!IsLocked)
        {
            GameManager.SwitchTimeCycle(cycle, playAnimate);
        }
    }

    protected override void OnObjectAwake()
    {
        IsLocked = starterLockState;
        WhileEnabled(SunUiItem.Clicked, () => SwitchTimeCycle(DayNightCycle.Night, true));
        WhileEnabled(MoonUiItem.Clicked, () => SwitchTimeCycle(DayNightCycle.Day, true));
    }

    /// <summary>Turns the disc clockwise: both sun and moon rise on the left. Neither can be tapped while it turns.</summary>
    protected override void RefreshTimeCycle(bool playAnimate)
    {
        var (up, down, turn) = World.IsNight ? (MoonUiItem, SunUiItem, -180) : (SunUiItem, MoonUiItem, -360);
        bool wasUp = up.Enabled; // a marble can call for night when it is night already
        down.Enabled = false;
        up.area.Enabled = true;
        if (playAnimate)
        {
            PlayShotSound(wasUp ? null : World.IsNight ? duskShotSound : dawnShotSound);
            Stage.Tweens.TurnLocal(Object, turn, World.DayNightTransitionTime, CycleTween).Then(() => EndTurn(up, down, turn));
        }
        else
        {
            EndTurn(up, down, turn);
        }
    }

    private void EndTurn(TouchItem up, TouchItem down, float turn)
    {
        Object.LocalTurn = turn % 360;
        up.Enabled = true;
        down.area.Enabled = false; // the lower one is hidden by the floor, and mustn't catch taps there
    }

    private void SetLocked(bool locked)
    {
        if (!DeferUntilInit(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }
}
