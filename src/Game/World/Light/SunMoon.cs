using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A disc with the sun on one side and the moon on the other. Whoever taps the one that is up turns the day.</summary>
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

    /// <summary>While the disc turns neither side can be tapped. Both go the way of the sun, from the left to the right.</summary>
    protected override void RefreshTimeCycle(bool playAnimate)
    {
        var (up, down, turn) = World.IsNight ? (MoonUiItem, SunUiItem, -180) : (SunUiItem, MoonUiItem, -360);
        bool isUp = up.Enabled; // a marble can call the night by night
        down.Enabled = false;
        up.area.Enabled = true;
        if (playAnimate)
        {
            PlayShotSound(isUp ? null : World.IsNight ? duskShotSound : dawnShotSound);
            Stage.Tweens.TurnLocal(Object, turn, World.TurnOfDay, CycleTween).Then(() => Rest(up, down, turn));
        }
        else
        {
            Rest(up, down, turn);
        }
    }

    private void Rest(TouchItem up, TouchItem down, float turn)
    {
        Object.LocalTurn = turn % 360;
        up.Enabled = true;
        down.area.Enabled = false; // what has set is in nobody's way: there is only floor to be seen
    }

    private void SetLocked(bool locked)
    {
        if (!IsTooEarly(ref starterLockState, locked))
        {
            IsLocked = locked;
        }
    }
}
