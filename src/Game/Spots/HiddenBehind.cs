using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Something peeps out as long as a spot is free, or while a finger is on the only thing that covers it.</summary>
public abstract class HiddenBehind : EnvironmentObject
{
    [Required] public SceneObject secretObject = null!;

    /// <summary>So it is heard when somebody uncovers it.</summary>
    public Sound? appearShotSound;

    protected abstract HoldingSpot Spot { get; }

    private bool IsUncovered => Spot.ChildObjects is [] or [{ IsTouching: true }];

    protected override void OnObjectAwake()
    {
        secretObject.SetActive(false);
        Spot.OnTouchChild.Add(_ => Refresh());
        Spot.OnRemoveChild.Add((_, _) => Refresh());
        Spot.OnOrganizeChildComplete.Add((_, _) => Refresh());
    }

    /// <summary>Once those who are there from the start have come.</summary>
    protected override void OnObjectStart() =>
        Stage.Tweens.Delay(FrameClock.StepTime, DelayedCall, () => secretObject.SetActive(IsUncovered));

    private void Refresh()
    {
        if (IsUncovered && !secretObject.IsActiveSelf)
        {
            PlayShotSound(appearShotSound);
        }
        secretObject.SetActive(IsUncovered);
    }
}

public sealed class SecretKeepSpot : HiddenBehind
{
    [Required] public KeepSpot keepSpot = null!;
    protected override HoldingSpot Spot => keepSpot;
}

public sealed class SecretHangSpot : HiddenBehind
{
    [Required] public HangSpot hangSpot = null!;
    protected override HoldingSpot Spot => hangSpot;
}

public sealed class SecretClingSpot : HiddenBehind
{
    [Required] public ClingSpot clingSpot = null!;
    protected override HoldingSpot Spot => clingSpot;
}

public sealed class SecretIdleSpot : HiddenBehind
{
    [Required] public IdleSpot idleSpot = null!;
    protected override HoldingSpot Spot => idleSpot;
}

public sealed class SecretSitSpot : HiddenBehind
{
    [Required] public SitSpot sitSpot = null!;
    protected override HoldingSpot Spot => sitSpot;
}

public sealed class SecretSleepSpot : HiddenBehind
{
    [Required] public SleepSpot sleepSpot = null!;
    protected override HoldingSpot Spot => sleepSpot;
}
