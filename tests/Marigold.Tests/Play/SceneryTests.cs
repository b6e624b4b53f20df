/*
 * Taps switchers, flags, bins and a king's tongue, and watches a swan, the moat and the hills, to
 * see that scenery answers in the right order and keeps its state. A test visits an area at some
 * x, acts with the player's finger, lets time pass and then reads the components. Switchers and
 * flags report through events, whose indices are collected in switchedTo. xUnit builds a new
 * instance for each test case, so the stage and that list start afresh.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Scenery that changes when it is tapped, or moves by itself.</summary>
public class SceneryTests
{
    private readonly Player player = new(GameStage.Open());
    /// <summary>
    /// Filled by the event handlers that a test adds, so it holds the order of the switches as well
    /// as their number.
    /// </summary>
    private readonly List<int> switchedTo = [];

    /// <summary>The object to switch, the object to tap, and the index shown after each tap.</summary>
    [Theory]
    [InlineData("Kitchen", 2400, "dishes", "dishes", "1 2 3 4 5 6 0 1")]
    [InlineData("DuchessBedroom", 1250, "wardrobe", "wardrobe/next", "1 2 3 0 1")]
    [InlineData("DuchessBedroom", 1250, "wardrobe", "wardrobe/back", "3 2 1 0 3")]
    public void Taps_cycle_through_all_objects(string area, float x, string name, string tapped, string shown)
    {
        player.Visit(area, x);
        var switcher = player.Get<ObjectSwitcher>(name);
        switcher.OnSwitchObject.Add(switchedTo.Add);
        // The expected text also sets the number of taps: "1 2 3 0 1" means five taps on four
        // objects, with the wrap from 3 to 0 as the fourth.
        int taps = shown.Split(' ').Length;
        for (int i = 0; i < taps; i++)
        {
            player.Finger.Tap(tapped);
            // Assert.Single fails unless exactly one object is active, and returns it, so this
            // also catches an old object left visible beside the new one.
            Assert.Same(switcher.targetObjects[switcher.CurrentIndex], Assert.Single(switcher.targetObjects, target => target!.IsActiveSelf));
        }
        Assert.Equal(shown, string.Join(' ', switchedTo));

        // While the switcher is locked, neither a tap nor a direct SetObject may raise the event,
        // so the count stays at the number of taps.
        switcher.Lock();
        player.Finger.Tap(tapped);
        switcher.SetObject(2);
        Assert.Equal(taps, switchedTo.Count);
        switcher.Unlock();
        // An index one past the end wraps to 0. The taps above end on 1 or 3, so a 0 here cannot
        // be left over from them.
        switcher.SetObject(switcher.targetObjects.Count);
        Assert.Equal(0, switcher.CurrentIndex);
    }

    [Fact]
    public void A_switcher_that_does_not_loop_stops_at_its_ends()
    {
        player.Visit("DuchessBedroom", 1250);
        var wardrobe = player.Get<ObjectSwitcher>("wardrobe");
        wardrobe.infinityLoop = false;
        wardrobe.SetObject(0);
        player.Finger.Tap("wardrobe/back");
        // At index 0 a further step back changes nothing and the back button is disabled; at 3,
        // the last of four, the same holds for the next button.
        Assert.Equal((0, false, true), (wardrobe.CurrentIndex, wardrobe.previousUiItem!.Enabled, wardrobe.nextUiItem!.Enabled));
        wardrobe.SetObject(3);
        player.Finger.Tap("wardrobe/next");
        Assert.Equal((3, true, false), (wardrobe.CurrentIndex, wardrobe.previousUiItem.Enabled, wardrobe.nextUiItem.Enabled));
    }

    [Theory]
    [InlineData("Kitchen", 1820, "bin", "lid", "open")]
    [InlineData("RoyalHall", 1718, "king", "tongue", "out")]
    public void What_a_tap_has_opened_stays_open_while_the_player_is_away(string area, float x, string tapped, string part, string state)
    {
        player.Visit(area, x);
        player.Finger.Tap(tapped);
        player.Wait(1);
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        // The curtain has to be open again before the next switch, because a switch requested
        // behind a closed curtain is ignored.
        player.Wait(4);
        GameManager.SwitchArea(Enum.Parse<AreaId>(area), 0.5f, showAds: false);
        player.Wait(4);
        Assert.Equal(state, player.Get<Animator>($"{tapped}/{part}").CurrentState);
    }

    [Fact]
    public void A_flag_shows_its_next_picture_at_every_tap()
    {
        player.Visit("FrontPalace", 3270);
        var flag = player.Get<Flag>("leftFlag");
        flag.OnSwitchFlag.Add(switchedTo.Add);
        for (int i = 0; i < 5; i++)
        {
            player.Finger.Tap("leftFlag");
        }
        // Five taps on four pictures wrap once and end on index 1, which is the crown.
        Assert.Equal([1, 2, 3, 0, 1], switchedTo);
        Assert.Equal("Flag_Crown", flag.flagSprite.PictureName);
    }

    [Fact]
    public void A_swan_stays_on_its_water_and_faces_where_it_swims()
    {
        player.Visit("FrontPalace", 1700);
        var water = player.Get<RandomMovementArea>("swan");
        var half = water.areaSize / 2;
        // The area reaches half.X to either side of its centre, so this puts the swan far outside,
        // at four times that distance.
        water.targetTransform.LocalPosition = new(4 * half.X, 0, 0);
        player.Frames(1); // moves the swan back, whichever way it faces
        float farthest = 0;
        for (int i = 0; i < 1800; i++)
        {
            var before = water.targetTransform.LocalPosition;
            bool wasRight = water.targetTransform.LocalScale.X > 0;
            player.Frames(1);
            var at = water.targetTransform.LocalPosition;
            // The position is local to the area, with its centre at zero; two units of overshoot
            // are allowed.
            Assert.True(MathF.Abs(at.X) <= half.X + 2 && MathF.Abs(at.Y) <= half.Y + 2, $"{at}");
            farthest = MathF.Max(farthest, Vector3.Distance(at, Vector3.Zero));
            // Steps of half a unit or less say too little about the direction to judge which way
            // the swan should face.
            if (MathF.Abs(at.X - before.X) > 0.5f)
            {
                Assert.Equal(at.X > before.X, wasRight); // in each frame the swan moves first, and turns afterwards
            }
        }
        // A swan that never moved would pass the checks above, so it must also have strayed more
        // than half the way to the edge.
        Assert.True(farthest > half.X / 2);
    }

    [Fact]
    public void A_small_item_in_the_moat_can_be_taken_out_from_behind_the_reeds()
    {
        player.Visit("FrontPalace", 1790);
        player.Object("squirrel").Destroy(); // stands in front of them
        var water = player.Get<WaterArea>("moatWater");
        var berry = player.Put<Item>("Strawberry", 1604, -170);
        water.AddChild(berry, playAnimate: false);
        Assert.Equal(water, berry.Holder);
        player.Finger.Drag(berry.Position, new Vector3(1790, -300, 0));
        // Having no holder shows that the drag took hold of the berry itself and that the water
        // has let go of it.
        Assert.Null(berry.Holder);
    }

    [Fact]
    public void Hills_scroll_more_slowly_and_doves_fly_up_near_the_bridge()
    {
        player.Visit("FrontPalace", 850);
        var hills = player.Object("frontPalace/hills");
        float before = hills.Position.X;
        Scroll(0.41f);
        Scroll(0.42f);
        // The visit at 850 is section 0.2 of a length of 4250. Scrolling to 0.42 moves the view by
        // 0.22 * 4250 = 935, and the hills go along by a tenth of that, 93.5.
        Assert.Equal(before + 0.1f * 0.22f * 4250, hills.Position.X, 0.5f);
        // Two scrolls near the bridge in quick succession raise the flock once.
        Assert.Single(player.PlayedSounds, "flock");

        // After leaving and staying away for 10.1 seconds, coming back raises the flock a second
        // time.
        Scroll(0.2f);
        player.Wait(10.1);
        Scroll(0.42f);
        Assert.Equal(2, player.PlayedSounds.Count(sound => sound == "flock"));
    }

    private void Scroll(float section)
    {
        GameManager.GetPlayScreen()!.ScrollToSection(section);
        player.Frames(2);
    }
}
