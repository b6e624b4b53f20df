/*
 * Tests how the game's data is created, saved, loaded, upgraded and reset. GameData is static, so
 * each test opens it anew over its own store, which lives as long as the test's instance. Calling
 * Start a second time therefore acts like restarting the game: what was saved comes back from the
 * store, and the rest starts from its defaults. Time is fixed at noon plus the time played, so
 * times can be compared exactly.
 */
using System.Numerics;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class GameDataTests
{
    private static readonly DateTime Noon = new(2030, 5, 4, 12, 0, 0, DateTimeKind.Local);

    private readonly Preferences store = new();
    private TimeSpan played;

    /// <summary>
    /// Open has to come before Load, because it provides the store and the clock that loading uses.
    /// </summary>
    private void Start(bool readOnly = false, bool isNextDay = false)
    {
        // The lambda reads the field at each call, so a test can move the clock on after Start by
        // setting played.
        GameData.Open(store, new TrustedClock(isNextDay ? Noon.AddDays(1) : Noon, () => played));
        GameData.Load(readOnly);
    }

    [Fact]
    public void A_new_game_starts_as_the_catalogues_say()
    {
        // Listening begins before Start, or the messages of loading would be missed.
        var log = Log.Listen();
        Start();

        Assert.Equal(["DATA : No Game Data !!", "DATA : Set Default Game Data v1"], log);
        Assert.Equal(GameConfig.Player.StarterMoney, GameData.Player.Money);
        Assert.Equal((3, 9, 69, 16), (GameData.Player.Money.Count, GameData.World.Areas.Count, GameData.Times.Count, GameData.Quests.Count));
        Assert.All(GameData.Times, time => Assert.Equal(Noon, time));
        for (int i = 0; i < GameData.HumanCharacters.Count; i++)
        {
            var terms = HumanConfig.HumanCharacters[i];
            Assert.Equal(terms.UnlockMethod == UnlockMethod.None, GameData.HumanCharacters[i].IsUnlocked);
            // An entry that needs no unlocking but doesn't start in the dock is unlocked and yet
            // undiscovered.
            Assert.Equal(terms.UnlockMethod == UnlockMethod.None && terms.StartInDock, GameData.HumanCharacters[i].IsDiscovered);
        }
    }

    [Fact]
    public void All_data_survives_saving_and_loading()
    {
        Start();
        int number = Records.Fill();
        string left = Records.Describe();
        GameData.SaveAll();
        // A day later, times that weren't loaded would get a different default and show up in the
        // comparison.
        Start(isNextDay: true);

        // Makes sure that Fill has changed a large number of values; otherwise the comparison
        // would prove little.
        Assert.True(number > 900);
        // Temporary unlocks are the one thing that ends with the session, so they are expected to
        // come back as False.
        Assert.Equal(left.Replace("IsTemporaryUnlocked=True", "IsTemporaryUnlocked=False"), Records.Describe());

        GameData.World.Areas[2].HumanCharacters.RemoveRange(1, 2);
        GameData.SaveAll();
        // Only the first character is left, so the keys of the second and third must vanish from
        // the store when the shorter list is saved.
        Assert.True(store.Has("VOXA_World_Area_2_HumanCharacter_0_SitSpotId"));
        Assert.False(store.Has("VOXA_World_Area_2_HumanCharacter_1_SitSpotId"));
        Assert.False(store.Has("VOXA_World_Area_2_HumanCharacter_2_AreaPosition"));
    }

    /// <summary>
    /// Both an older version and one above the current 1 take the same path, as "v0 -&gt; v1" and
    /// "v1.5 -&gt; v1" in the log.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1.5f)]
    public void An_upgrade_empties_areas_and_dock_and_keeps_the_rest(float stored)
    {
        Start();
        GameData.Player.Money[0] = 777;
        GameData.World.IsSet = true;
        GameData.World.Areas[5].IsSetStarterHuman = true;
        GameData.World.Areas[5].HumanCharacters.Add(new() { CharacterId = 1, AreaPosition = Vector3.One, SitSpotId = 1 });
        GameData.Dock.AnimalCharacters.Add(new() { CharacterId = 2 });
        GameData.SaveAll();
        // Changed after SaveAll, so that the next Start finds a different version and a missing
        // key.
        store.Set("DataVersion", stored);
        store.Delete("VOXA_Quest_3_Progress");
        var log = Log.Listen();
        Start();

        Assert.Equal(["DATA : No Game Data Version v1", $"DATA : Update Game Data Version v{stored} -> v1"], log);
        Assert.Equal((777, true), (GameData.Player.Money[0], GameData.World.IsSet));
        Assert.False(GameData.World.Areas[5].IsSetStarterHuman);
        Assert.Empty(GameData.World.Areas[5].HumanCharacters);
        Assert.Empty(GameData.Dock.AnimalCharacters);
        // The deleted key is back, so the upgrade has also written the data to the store.
        Assert.True(store.Has("VOXA_Quest_3_Progress"));
        Assert.False(store.Has("VOXA_World_Area_5_HumanCharacter_0_HumanCharacterId"));
    }

    [Fact]
    public void Unknown_data_of_a_newer_version_is_kept()
    {
        Start();
        // No catalogue has a character 500, yet its record must survive loading and saving.
        GameData.World.Areas[0].HumanCharacters.AddRange([new() { CharacterId = 500, AreaPosition = Vector3.One, SitSpotId = 2 }, new() { CharacterId = 1 }]);
        GameData.Dock.AnimalCharacters.Add(new() { CharacterId = 600 });
        GameData.SaveAll();
        // These keys belong to no record that the game knows, and saving must leave them alone.
        store.Set("VOXA_Comet_0_IsSeen", true);
        store.Set("VOXA_Quest_99_Progress", 4);
        var log = Log.Listen();
        Start();

        Assert.Empty(log);
        // Inserting at the front moves character 500 from place 0 to place 1, and its position
        // must move along with it.
        GameData.World.Areas[0].HumanCharacters.Insert(0, new() { CharacterId = 2 });
        GameData.SaveAll();
        // The second save checks that what the first one kept isn't dropped the next time.
        GameData.SaveAll();

        Assert.Equal((true, 4), (store.Get("VOXA_Comet_0_IsSeen", false), store.Get("VOXA_Quest_99_Progress", 0)));
        Assert.Equal(3, store.Get("VOXA_World_Area_0_HumanCharacterSize", 0));
        Assert.Equal([2, 500, 1], Enumerable.Range(0, 3).Select(i => store.Get($"VOXA_World_Area_0_HumanCharacter_{i}_HumanCharacterId", 0)));
        Assert.Equal(Vector3.One, store.Get("VOXA_World_Area_0_HumanCharacter_1_AreaPosition", Vector3.Zero));
        Assert.Equal(600, store.Get("VOXA_Dock_AnimalCharacter_0_AnimalCharacterId", 0));
    }

    [Fact]
    public void A_reset_starts_a_new_game()
    {
        Start();
        string asNew = Records.Describe();
        Records.Fill();
        GameData.SaveAll();
        GameData.ResetGameData();
        Assert.Equal(asNew, Records.Describe());
    }

    [Fact]
    public void A_read_only_game_starts_like_any_new_game_but_is_never_saved()
    {
        var log = Log.Listen();
        Start(readOnly: true);
        string readOnly = Records.Describe();
        GameData.Player.Money[0] = 1;
        GameData.SaveAll();
        // A later normal Load doesn't lift the read-only state: the store is still empty below.
        // Start opens the data anew, and the changed money is gone.
        GameData.Load(readOnly: false);

        Assert.Equal(["DATA : No Game Data !!", "DATA : No Game Data Version v1"], log);
        Assert.Equal(0, store.Count);
        Start();
        Assert.Equal(readOnly, Records.Describe());
    }

    /// <summary>Content authors start directly in a room. That must not overwrite a child's saved game.</summary>
    [Fact]
    public void A_game_started_in_a_room_follows_its_options_and_is_not_saved()
    {
        GameData.Open(store);
        var stage = GameStage.Open(progress: StartProgress.Rich | StartProgress.Night | StartProgress.Everybody);
        stage.Scenes.WaitsForFiles = true;
        stage.Scenes.Load("Garden");
        stage.Advance();
        // Quitting comes before the store is counted, so a save made on leaving the game would be
        // noticed.
        stage.Quit();
        Assert.True(GameData.Player.Money[0] > GameConfig.Player.StarterMoney[0]);
        Assert.True(World.IsNight);
        Assert.All(GameData.HumanCharacters, human => Assert.True(human.IsUnlocked));
        Assert.Equal(0, store.Count);
    }

    /// <summary>
    /// The values fail in different ways: some aren't numbers, the LockTime is too large for a
    /// long, and the size of two billion fits an int but is far beyond any real list.
    /// </summary>
    [Theory]
    [InlineData("VOXA_Time_DailyReward", "yesterday")]
    [InlineData("VOXA_Time_DailyReward", "640398996000000000")] // two days and an hour after noon
    [InlineData("VOXA_World_Area_3_LockTime", "9999999999999999999")]
    [InlineData("VOXA_Player_Money_1", "a lot")]
    [InlineData("VOXA_World_Area_1_HumanCharacterSize", "2000000000")]
    public void Invalid_saved_values_become_their_defaults(string key, string nonsense)
    {
        Start();
        GameData.World.Areas[0].HumanCharacters.Add(new());
        GameData.Dock.SpiritCharacters.Add(new());
        GameData.SaveAll();
        // Written after saving, so that loading meets one bad value among good ones.
        store.Set(key, nonsense);
        Start();

        // All checks run for each row, so a bad value mustn't disturb its neighbours either. The
        // characters added above keep their default id of -1.
        Assert.All(GameData.Times, time => Assert.Equal(Noon, time));
        Assert.All(GameData.World.Areas, area => Assert.Equal(Noon, area.LockTime));
        Assert.Equal(GameConfig.Player.StarterMoney, GameData.Player.Money);
        Assert.All(GameData.World.Areas.SelectMany(area => area.HumanCharacters), human => Assert.Equal(-1, human.CharacterId));
        Assert.All(GameData.Dock.SpiritCharacters, spirit => Assert.Equal(-1, spirit.CharacterId));
    }

    [Fact]
    public void A_reward_is_due_once_the_game_clock_reaches_its_time()
    {
        GameData.Open(store);
        // Before anything is loaded no time counts as reached.
        Assert.False(GameData.IsTimeReached(TimeKey.DailyReward));
        Start();
        Assert.True(GameData.IsTimeReached(TimeKey.DailyReward));

        // The next day begins twelve hours after noon. One tick earlier the reward isn't due, and
        // at exactly twelve hours it is.
        GameData.Times[(int)TimeKey.DailyReward] = GameData.Clock.NextDay;
        Assert.False(GameData.IsTimeReached(TimeKey.DailyReward));
        played = TimeSpan.FromHours(12) - TimeSpan.FromTicks(1);
        Assert.False(GameData.IsTimeReached(TimeKey.DailyReward));
        played = TimeSpan.FromHours(12);
        Assert.True(GameData.IsTimeReached(TimeKey.DailyReward));
    }
}
