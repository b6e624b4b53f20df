namespace Marigold.Game;

/// <summary>
/// What whoever builds or tests the game finds as if she had played for long. It counts for a play that begins in an area, where all
/// quests are done, unless they are asked for.
/// </summary>
[Flags]
public enum Beginning
{
    Usual = 0,

    /// <summary>The quests are still to be done.</summary>
    Quests = 1,

    /// <summary>The moon is up.</summary>
    Night = 2,

    /// <summary>There is money for everything.</summary>
    Rich = 4,

    /// <summary>Everybody and everything is won and met.</summary>
    Everybody = 8,
}

internal static class Beginnings
{
    private const int Plenty = 9999;

    /// <param name="area">Where the play begins; if it is one that can be closed, a film has just opened it.</param>
    public static void Apply(this Beginning beginning, AreaId area)
    {
        GameData.World.Areas[(int)area].LockTime = GameData.Clock.Now.AddMinutes(GameConfig.Area.UnlockDuration);
        foreach (var quest in GameData.Quests)
        {
            quest.IsCompleted |= !beginning.HasFlag(Beginning.Quests);
        }
        if (beginning.HasFlag(Beginning.Night))
        {
            GameData.World.Cycle = DayNightCycle.Night;
        }
        if (beginning.HasFlag(Beginning.Rich))
        {
            for (int i = 0; i < GameData.Player.Money.Count; i++)
            {
                GameData.Player.Money[i] = Plenty;
            }
        }
        if (beginning.HasFlag(Beginning.Everybody))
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
