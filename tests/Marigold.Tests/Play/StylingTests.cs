/*
 * Holds styling tools and their removers against people and compares the style ids before and
 * after. PlaceOn gives the point at which a tool has to be held and Looks takes a snapshot of the
 * three ids. Most tests carry the tool with the finger in steps and with waits, because the effect
 * depends on how long the tool stays; the test of the lock calls UseStylingTool directly.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Clips, brushes and lipsticks give new looks; a dryer and a sponge take them away.</summary>
public class StylingTests
{
    private readonly Player player = EmptyRoom.Open();

    [Theory]
    [InlineData("HairClip_01", "Adult", "HairDryer_01")]
    [InlineData("HairClip_01", "Baby", "HairDryer_01")]
    [InlineData("BrushBrush_01", "Child", "Sponge_01")]
    [InlineData("Lipstick_02", "Adult", "Sponge_01")]
    public void Holding_a_styling_tool_on_a_person_changes_the_look_until_it_is_removed(string tool, string age, string remover)
    {
        var human = player.Put<Human>(age, 1000, -250);
        var used = player.Put<StylingTool>(tool, 1400, -300);
        var before = Looks(human);
        player.Finger.Hold(tool);
        player.Finger.MoveTo(PlaceOn(human, tool));
        // A hold of 0.2 s is too short, while the 0.7 s used below are enough. The second spent
        // away afterwards would reveal a change that comes late.
        player.Wait(0.2);
        player.Finger.MoveTo(new Vector3(1500, 0, 0)); // taken away too soon
        player.Wait(1);
        Assert.Equal(before, Looks(human));

        // The random choice may be the same look again.
        for (int i = 0; i < 9 && Looks(human) == before; i++)
        {
            // The tool leaves and returns in every round, which makes each try a new hold. Nine
            // tries at most keep the loop finite.
            player.Finger.MoveTo(PlaceOn(human, tool));
            player.Wait(0.7);
            Assert.True(used.IsDoingSomething);
            player.Finger.MoveTo(new Vector3(1500, 0, 0));
            player.Wait(1);
        }
        Assert.NotEqual(before, Looks(human));
        Assert.Contains("style", player.PlayedSounds);
        player.Finger.Lift();

        player.Put<Item_AbilityTool>(remover, 1400, -300);
        player.Finger.Hold(remover);
        // The place is chosen by the tool, not by the remover: the dryer goes to the head after a
        // hair clip, the sponge to the mouth after a brush or lipstick.
        player.Finger.MoveTo(PlaceOn(human, tool));
        player.Wait(1);
        Assert.Equal(before, Looks(human));
        player.Finger.Lift();
    }

    [Fact]
    public void A_hair_clip_works_after_passing_over_the_mouth()
    {
        var human = player.Put<Human>("Adult", 1000, -250);
        var clip = player.Put<StylingTool>("HairClip_01", 1400, -300);
        var mouth = PlaceOn(human, "Lipstick_02");
        player.Finger.Hold("HairClip_01");
        // From 100 below the mouth to 40 above the head detector, the clip crosses the mouth on
        // its way. If it stayed tied to the first detector it met, it would not start working on
        // the hair.
        player.Finger.MoveTo(mouth - new Vector3(0, 100, 0));
        player.Finger.MoveTo(PlaceOn(human, "HairClip_01") + new Vector3(0, 40, 0));
        player.Wait(0.7);
        Assert.True(clip.IsDoingSomething);
        player.Finger.Lift();
    }

    [Fact]
    public void A_busy_hair_clip_does_not_change_the_next_person()
    {
        var first = player.Put<Human>("Adult", 900, -250);
        var second = player.Put<Human>("Adult", 1100, -250);
        player.Put<StylingTool>("HairClip_01", 1400, -300);
        player.Finger.Hold("HairClip_01");
        player.Finger.MoveTo(PlaceOn(first, "HairClip_01"));
        player.Wait(0.5);
        // The clip is already at work on the first person when it moves on. The change must go to
        // the person it began with, and the second must keep id 0.
        player.Finger.MoveTo(PlaceOn(second, "HairClip_01"), 0.2);
        player.Wait(2);
        Assert.True(first.styles.hairstyleId > 0 && second.styles.hairstyleId == 0);
        player.Finger.Lift();
    }

    [Fact]
    public void A_person_stops_feeling_the_dryer_when_the_player_leaves()
    {
        var human = player.Put<Human>("Adult", 1500, -250);
        player.Put<Item_AbilityTool>("HairDryer_01", 1300, -300);
        player.Finger.Hold("HairDryer_01");
        // The clip's name merely selects the head detector here; the finger is carrying the dryer.
        player.Finger.MoveTo(PlaceOn(human, "HairClip_01"));
        player.Wait(0.2);
        Assert.Equal("drying", human.faceAnim!.CurrentState);
        // The area changes while the dryer is still held against the head, so no movement of the
        // finger ends the drying. Leaving the area has to do it.
        GameManager.SwitchArea(AreaId.Garden, 0.5f, showAds: false);
        player.Wait(2);
        GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
        player.Wait(2);
        Assert.Equal(("idle", "idle"), (human.faceAnim.CurrentState, human.hairAnim.CurrentState));
        player.Finger.Lift();
    }

    [Fact]
    public void A_locked_hairstyle_never_changes()
    {
        var human = player.Put<Human>("Adult", 1000, -250);
        var tool = player.Put<StylingTool>("HairClip_01", 1400, -300);
        human.styles.lockHairStyle = true;
        // Without animation the result can be read straight after the call. The same call after
        // unlocking does change the id, which shows that the lock was what stopped it.
        human.UseStylingTool(tool, playAnimate: false);
        Assert.Equal(0, human.styles.hairstyleId);
        human.styles.lockHairStyle = false;
        human.UseStylingTool(tool, playAnimate: false);
        Assert.NotEqual(0, human.styles.hairstyleId);
    }

    /// <summary>
    /// Every name but HairClip_01 leads to the mouth, so a caller who needs the head must pass the
    /// clip's name.
    /// </summary>
    private static Vector3 PlaceOn(Human human, string tool) =>
        (tool == "HairClip_01" ? human.headDetector! : human.mouthDetector!).Object.Position;

    /// <summary>
    /// Tuples compare by value, so an earlier result stays a fixed snapshot while the person
    /// changes.
    /// </summary>
    private static (int, int, int) Looks(Human human) => (human.styles.hairstyleId, human.styles.cheekId, human.styles.mouthId);
}
