namespace Marigold.Game;

// Some areas are closed until a film opens them for a while, or the whole game is bought. Whoever wants to know asks again.
public sealed partial class Area
{
    /// <summary>The area can be closed.</summary>
    public bool lockArea;

    /// <summary>By this gate one turns back before a closed area.</summary>
    public WarpGate? LockAreaWarpGate { get; set; }

    private bool IsLockable => AreaId >= 0 && lockArea && !GameData.Player.UnlockGame;

    private bool IsOpenNow => GameData.Clock.Now < GameData.World.Areas[(int)AreaId].LockTime;

    public bool IsLocked() => IsLockable && !IsOpenNow;

    /// <summary>Whether it is only open for a while.</summary>
    public bool IsTimeLimit() => IsLockable && IsOpenNow;
}
