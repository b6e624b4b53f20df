namespace Marigold.Game;

/// <summary>The progress to start with when a developer or a test opens the game directly in an area.</summary>
[Flags]
public enum StartProgress
{
    Default = 0,

    /// <summary>Continues the quests of the saved game. Without this flag, they are completed.</summary>
    Quests = 1,

    Night = 2,

    /// <summary>Enough of every currency to buy everything.</summary>
    Rich = 4,

    /// <summary>All characters and items are unlocked and discovered.</summary>
    Everybody = 8,
}

internal static class StartProgressExtensions
{
    private const int RichAmount = 9999;

    /// <param name="area">The area to start in. If it can be locked, it is open for a while, as after a video ad.</param>
    public static void Apply(this StartProgress progress, AreaId area)
    {
        GameData.World.Areas[(int)area].LockTime = GameData.Clock.Now.AddMinutes(GameConfig.Area.UnlockDuration);
        foreach (var quest in GameData.Quests)
        {
            quest.IsCompleted |= !progress.HasFlag(StartProgress.Quests);
        }
        if (progress.HasFlag(StartProgress.Night))
        {
            GameData.World.Cycle = DayNightCycle.Night;
        }
        if (progress.HasFlag(StartProgress.Rich))
        {
            for (int i = 0; i < GameData.Player.Money.Count; i++)
            {
                GameData.Player.Money[i] = RichAmount;
            }
        }
        if (progress.HasFlag(StartProgress.Everybody))
        {
            foreach (var record in Enum.GetValues<CatalogueKind>().SelectMany(CatalogueTarget.Records))
            {
                record.IsDiscovered = true;
                if (record is UnlockData unlock)
                {
                    unlock.IsUnlocked = true;
                }
            }
        }
    }
}
