/*
 * Plays the first tutorial quest in the front palace, from the three finds with the magnifying
 * glass to the ride in the carriage made from a pumpkin. The tests enter it at a chosen step
 * through QuestPlay.Open, or from the beginning, and use Ride or OpenWithCarriage for the steps
 * they share. Those that close the game hand the same Preferences to the next stage, so that only
 * saved things survive. Several tests disturb the quest, with an animal in the seat or Finn in the
 * way, and check that it can still be finished.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The first quest of a new game, played as the hand shows.</summary>
public class ForestQuestTests
{
    /// <summary>
    /// Looked up at each use, so it refers to the quests of the game that is open at that moment.
    /// </summary>
    private static GameData.QuestData Forest => GameData.Quests[(int)QuestId.BasicTutorial_01];

    [Fact]
    public void The_quest_leads_from_three_finds_to_a_ride_in_the_pumpkin()
    {
        var player = new Player(GameStage.Open(progress: StartProgress.Quests));
        player.Start("FrontPalace");
        player.Wait(3);
        foreach (string spot in new[] { "tutorStickerSecretSpot", "tutorHorseSecretSpot", "tutorPumpkinSecretSpot" })
        {
            // Taken anew for each spot, so that every single find has to raise the progress. The
            // finger stays down until it has.
            int before = Forest.Progress;
            player.Finger.Hold("tutorMagnifyingGlass");
            player.Finger.MoveTo(spot);
            player.Until(() => Forest.Progress > before);
            player.Finger.Lift();
            player.Wait(13);
        }
        Assert.True(player.Object("tutorAnimal").IsActive);
        player.Finger.Drag("squirrel", (0, -60), 1); // an animal where the carriage appears must not prevent the ride
        Ride(player);
        Assert.Contains(World.CurrentArea!.ChildObjects, character => character.Object.Name == "tutorHuman");
        // The quest leaves nothing behind: no special mode of the screen and no quest object on
        // the stage.
        Assert.Equal((UiMode.Normal, null), (GameManager.GetPlayScreen()!.UiMode, player.Stage.Find("forestQuest")));

        player.Wait(5);
        // Scrolling is what the second quest asks for: a stroke of 600 to the left has to move the
        // camera and then complete it.
        float start = player.Stage.Camera!.Position.X;
        player.Finger.Drag((300, 150), (-300, 150));
        Assert.NotEqual(start, player.Stage.Camera!.Position.X);
        player.Until(() => GameData.Quests[(int)QuestId.BasicTutorial_02].IsCompleted, atMost: 10);
    }

    [Fact]
    public void The_quest_resumes_before_the_ride_and_its_new_friends_are_saved()
    {
        var saved = new Preferences();
        // Step 3 comes after the three finds. Although they were not played here, the sticker must
        // count as discovered.
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 3, saved: saved);
        player.Wait(5);
        Assert.True(player.Get<SecretSpot>("tutorStickerSecretSpot").stickerData.Record.IsDiscovered);
        Ride(player);

        // Nothing but the preferences passes into the new stage, so friends found there must have
        // been saved.
        player.Stage.Quit();
        player = new(GameStage.Open(progress: StartProgress.Quests), saved);
        player.Start("FrontPalace");
        player.Wait(1);
        string[] friends = [.. World.CurrentArea!.ChildObjects.Select(character => character.Target!.Value.Name)];
        Assert.Contains("Finn", friends);
        Assert.Contains("WhiteHorse_Junior", friends);
    }

    [Fact]
    public void Finn_keeps_the_magnifying_glass_if_the_game_closes_after_the_ride()
    {
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 4);
        // From step 4 on the quest completes by itself, without a finger.
        player.Until(() => Forest.IsCompleted);
        player.Wait(1);
        Assert.Equal("tutorMagnifyingGlass", player.Get<Human>("tutorHuman").LeftHand!.Thing?.Object.Name);
    }

    [Fact]
    public void The_opened_gift_of_the_quest_is_not_lost_if_the_game_closes_before_it_is_taken()
    {
        var saved = new Preferences();
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 4, saved: saved);
        // Makes sure that the spot holds a gift and not a coin.
        player.Get<RewardSpot>("tutorRewardSpot").surpriseRewardSpawnChance = 100;
        player.Until(() => Forest.IsCompleted, atMost: 10);
        player.Wait(1);
        // Read after the quest is completed, so that only the gift can explain the difference of 1
        // to 15 at the end.
        int before = GameData.Player.Money.Sum();
        player.Finger.Tap("tutorRewardSpot");
        Assert.True(GameManager.GetPlayScreen()!.surpriseRewardDialog!.IsDisplaying);

        player.Stage.Quit();
        player = new(GameStage.Open(progress: StartProgress.Quests), saved);
        Assert.InRange(GameData.Player.Money.Sum(), before + 1, before + 15);
    }

    /// <summary>
    /// Both orders are tried, Finn dropped onto the horse and the horse onto Finn, because the one
    /// moved last may cover the other.
    /// </summary>
    [Theory]
    [InlineData("tutorAnimal", "tutorHuman")]
    [InlineData("tutorHuman", "tutorAnimal")]
    public void Finn_can_always_be_picked_up_and_the_horse_stays_put_during_the_ride(string first, string second)
    {
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 3);
        player.Wait(5);
        player.Finger.Tap("pumpkin");
        player.Wait(2);
        var finn = player.Object("tutorHuman");
        // A function rather than a value, as the position is compared several times during the
        // ride.
        float Horse() => player.Object("tutorAnimal").Position.X;
        player.Finger.Drag(first, player.Object(second).Position, 1);
        player.Wait(2);
        float aside = Horse();
        var mind = player.Get<Animal>("tutorAnimal").Mind;
        // A hungry animal might walk off to find food. After five seconds the want must be gone
        // and the horse in the same place.
        mind.SetWant(Want.Food);
        player.Wait(5);
        Assert.Equal((aside, Want.None), (Horse(), mind.CurrentWant));
        // The foremost touchable thing at Finn's position has to belong to Finn, otherwise the
        // finger would take the horse instead.
        Assert.True(TouchFinder.FrontMost(player.Stage, finn.Position.AsVector2())!.Object.IsBelow(finn));

        player.Finger.Drag("tutorHuman", (0, -60), 1);
        player.Wait(1);
        float before = Horse();
        player.Finger.Tap((112, -80));
        player.Wait(9);
        Assert.Equal(before, Horse());
        // With the nine seconds above this makes 20, the same limit that Ride allows.
        player.Until(() => Forest.IsCompleted, atMost: 11);
    }

    [Fact]
    public void The_horse_stays_put_when_the_magnifying_glass_is_dropped_in_front_of_it()
    {
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 2);
        player.Wait(5);
        var horse = player.Object("tutorAnimal");
        float before = horse.Position.X;
        player.Finger.Drag("tutorMagnifyingGlass", horse.Position + new Vector3(-60, 60, 0), 1);
        player.Wait(2);
        Assert.Equal(before, horse.Position.X);
    }

    [Fact]
    public void Finn_stays_in_the_carriage_while_the_player_is_away()
    {
        var player = OpenWithCarriage();
        player.Finger.Drag("tutorHuman", (0, -60), 1);
        player.Wait(1);
        // Compared exactly after the return, so even a slight slip in the seat would fail.
        var seated = player.Object("tutorHuman").Position;
        GameManager.SwitchArea(AreaId.RoyalHall, 0.5f, showAds: false);
        player.Wait(2);
        GameManager.SwitchArea(AreaId.FrontPalace, 0.2f, showAds: false);
        player.Wait(4);
        Assert.Equal(seated, player.Object("tutorHuman").Position);
    }

    [Fact]
    public void An_animal_in_the_carriage_makes_room_for_Finn()
    {
        var player = OpenWithCarriage();
        var (seat, squirrel) = (player.Get<SitSpot>("carriage/sitSpot"), player.Get<Animal>("squirrel"));
        // Puts the squirrel straight into the seat. It is accepted at first, as the next check
        // shows, and has to be out half a second later, or Finn would find the seat taken.
        seat.AddChild(squirrel, playAnimate: false);
        Assert.Equal(seat, squirrel.Holder);
        player.Wait(0.5);
        Assert.Null(squirrel.Holder);
        player.Finger.Drag("tutorHuman", (0, -60), 1);
        Assert.Equal(seat, player.Get<Human>("tutorHuman").Holder);
    }

    [Fact]
    public void The_hand_points_to_a_part_of_Finn_that_the_horse_in_front_of_him_leaves_free()
    {
        var player = OpenWithCarriage();
        var (finn, horse) = (player.Get<Human>("tutorHuman"), player.Get<Animal>("tutorAnimal"));
        // Finn stands at 1400, and the horse 75 further right and 20 lower, which brings it in
        // front of him.
        finn.AppearAt(new(1400, -300, Floor.DepthAt(-300)));
        horse.AppearAt(new(1475, -320, Floor.DepthAt(-320)));
        player.Wait(4); // until the hand begins again
        // Secures the premise: a touch at Finn's own position doesn't reach him. Without this the
        // test could pass with no horse in the way.
        Assert.NotSame(finn.UiItem, TouchFinder.FindPressed(player.Stage, finn.Position.AsVector2()));
        var ring = player.Get<QuestManager>("forestQuest").pointerRing!;
        player.Until(() => ring.IsPlaying);
        player.Finger.Hold(ring.Position);
        Assert.True(finn.IsTouching);
    }

    [Theory]
    [InlineData(0, -60)] // in the carriage
    [InlineData(0, -300)] // in front of it
    public void Finn_moves_aside_when_the_carriage_turns_back_into_the_pumpkin(float x, float y)
    {
        var player = OpenWithCarriage();
        player.Finger.Drag("tutorHuman", (x, y), 1);
        player.Wait(1);
        player.Get<MagicCarriage>("carriage").StopSummon();
        player.Until(() => player.Object("pumpkin").IsActive);
        player.Wait(2);
        // The hand should now point at the pumpkin. Only if Finn no longer covers it does the tap
        // bring the carriage back.
        player.Finger.Tap(player.Object("forestQuest/pointer").Position);
        Assert.True(player.Object("carriage").IsActive);
    }

    /// <summary>Starts the last part of the lesson, in which Finn rides in the carriage.</summary>
    private static Player OpenWithCarriage()
    {
        var player = QuestPlay.Open("FrontPalace", QuestId.BasicTutorial_01, progress: 3);
        player.Wait(5);
        player.Finger.Tap("pumpkin");
        player.Wait(4);
        return player;
    }

    /// <summary>
    /// Needs the quest at the step where the pumpkin waits. The order matters: the tap makes the
    /// carriage, four seconds let it appear, Finn is dropped into its seat, and only then does the
    /// tap at (112, -80) start the ride. These places are relative to the view.
    /// </summary>
    private static void Ride(Player player)
    {
        player.Finger.Tap("pumpkin");
        player.Wait(4);
        player.Finger.Drag("tutorHuman", (0, -60), 1);
        player.Wait(1);
        player.Finger.Tap((112, -80));
        player.Until(() => Forest.IsCompleted, atMost: 20);
        player.Wait(1);
    }
}
