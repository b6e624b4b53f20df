using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tower that rises while two flags show the right pictures. The screen goes there first, so that nobody misses it.</summary>
public sealed class SecretTower : Tower
{
    /// <summary>Seconds from one end of an area to the other.</summary>
    private const float ScrollTime = 2.5f;

    [Required] public Flag leftFlag = null!;
    [Required] public Flag rightFlag = null!;
    public int leftFlagKeyIndex;
    public int rightFlagKeyIndex;
    public ParticleEffect? flagMatchEffect;
    public Sound? flagMatchShotSound;
    public ParticleEffect? flagUnMatchEffect;
    public Sound? flagUnMatchShotSound;

    /// <summary>Where the screen has to be to show the tower: 0 is as far left as it goes, 1 as far right.</summary>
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

    /// <summary>Returns how long that takes.</summary>
    private float ScrollHere()
    {
        if (GetAreaParent() != World.CurrentArea || GameManager.GetPlayScreen() is not { } screen || screen.GetScrollPosition() == targetScreenSection)
        {
            return 0;
        }
        float from = screen.GetScrollPosition();
        float time = MathF.Abs(from - targetScreenSection) * ScrollTime;
        screen.ResetTouch();
        screen.Lead(this, from, targetScreenSection, time, screen.SetScrollPosition).After(scrollScreenDelay);
        return time + scrollScreenDelay;
    }
}
