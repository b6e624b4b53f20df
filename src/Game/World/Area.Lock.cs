namespace Marigold.Game;

// Some areas are locked until a video ad opens them for a while, or the game is bought.
public sealed partial class Area
{
    /// <summary>Whether the area can be locked.</summary>
    public bool lockArea;

    /// <summary>The gate through which the player leaves the area while it is locked.</summary>
    public WarpGate? LockAreaWarpGate { get; set; }

    private bool IsLockable => AreaId >= 0 && lockArea && !GameData.Player.UnlockGame;

    private bool IsOpenNow => GameData.Clock.Now < GameData.World.Areas[(int)AreaId].LockTime;

    public bool IsLocked() => IsLockable && !IsOpenNow;

    /// <summary>Whether the area is open, but only for a limited time.</summary>
    public bool IsTimeLimit() => IsLockable && IsOpenNow;
}
