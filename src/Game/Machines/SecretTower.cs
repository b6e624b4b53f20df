using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tower that moves to its secret floor while two flags show the right pictures. The screen scrolls there first.</summary>
public sealed class SecretTower : Tower
{
    /// <summary>Seconds to scroll from one end of the area to the other.</summary>
    private const float ScrollTime = 2.5f;

    [Required] public Flag leftFlag = null!;
    [Required] public Flag rightFlag = null!;
    public int leftFlagKeyIndex;
    public int rightFlagKeyIndex;
    public ParticleEffect? flagMatchEffect;
    public Sound? flagMatchShotSound;
    public ParticleEffect? flagUnMatchEffect;
    public Sound? flagUnMatchShotSound;

    /// <summary>The scroll position that shows the tower: 0 is the left end, 1 the right end.</summary>
    public float targetScreenSection;
    public float scrollScreenDelay = 1;
    public TowerState staterTowerState;

    public enum TowerState
    {
        RoofFloor,
        SecretFloor,
    }

    protected override void OnObjectAwake()
    {
        StandAt((int)staterTowerState);
        leftFlag.OnSwitchFlag.Add(_ => CheckFlags());
        rightFlag.OnSwitchFlag.Add(_ => CheckFlags());
    }

    protected override void OnArrive()
    {
        leftFlag.Unlock();
        rightFlag.Unlock();
    }

    private void CheckFlags()
    {
        bool isRight = leftFlag.CurrentIndex == leftFlagKeyIndex && rightFlag.CurrentIndex == rightFlagKeyIndex;
        var floor = isRight ? TowerState.SecretFloor : TowerState.RoofFloor;
        if (Floor == (int)floor || IsMoving)
        {
            return;
        }
        leftFlag.Lock();
        rightFlag.Lock();
        MoveTo((int)floor, wait: ScrollHere());
        PlayEffect(isRight ? flagMatchEffect : flagUnMatchEffect, loop: false);
        PlayShotSound(isRight ? flagMatchShotSound : flagUnMatchShotSound);
        if (isRight)
        {
            CountSolution();
        }
    }

    /// <summary>Scrolls to the tower. Returns the seconds that this takes.</summary>
    private float ScrollHere()
    {
        if (GameManager.GetPlayScreen() is not { } screen)
        {
            return 0;
        }
        float from = screen.GetScrollPosition();
        float time = MathF.Abs(from - targetScreenSection) * ScrollTime;
        if (time < FrameClock.StepTime)
        {
            return 0; // already there, apart from rounding
        }
        screen.ResetTouch();
        screen.ScrollAlong(this, from, targetScreenSection, time, screen.SetScrollPosition).After(scrollScreenDelay);
        return time + scrollScreenDelay;
    }
}
