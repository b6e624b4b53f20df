/*
 * Tries furniture that reacts to taps, drops and landings, and follows it through sounds, animator
 * states and the contents of its spots. The telephone and the radio are visited in their own areas
 * with the shared `player`. The other tests open an empty room, furnish it with one device and use
 * that room's fingers and sounds. PlayedSounds collects what has been heard, so it is cleared
 * wherever a test must tell new sounds from earlier ones.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Furniture that does something for a while.</summary>
public class DeviceTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void Tapping_a_ringing_telephone_does_not_restart_it()
    {
        player.Visit("RoyalHall", 2100);
        var telephone = player.Get<Telephone>("telephone");
        player.Finger.Tap("telephone");
        player.Wait(1.5);
        player.Finger.Tap("telephone");
        Assert.True(telephone.animator.GetBool("isRinging"));
        // Now 2.1 seconds after the first tap. Had the second tap at 1.5 seconds restarted the
        // ringing, it would still go on.
        player.Wait(0.6);
        Assert.False(telephone.animator.GetBool("isRinging"));
        Assert.Single(player.PlayedSounds, "phone-loop");
        player.Finger.Tap("telephone");
        Assert.True(telephone.animator.GetBool("isRinging"));
    }

    [Fact]
    public void The_radio_cycles_through_its_tunes_in_place_of_the_room_music()
    {
        player.Visit("TopDeck", 1800);
        // Three tunes, then the music of the room, then the first tune again. The speaker's effect
        // is off only while the room music plays.
        foreach (string tune in new[] { "radio-polka", "radio-island", "radio-dream", "deck", "radio-polka" })
        {
            player.PlayedSounds.Clear();
            player.Finger.Tap("radio");
            player.Wait(1.1);
            Assert.Contains(tune, player.PlayedSounds);
            Assert.Equal(tune != "deck", player.Get<Speaker>("leftSpeaker").openedLoopEffect.IsPlaying);
        }

        // It is silent in other areas, and resumes when the player returns.
        player.PlayedSounds.Clear();
        // The loop above has left the radio on its first tune, which is therefore the one that
        // must be missing here and come back later.
        GameManager.SwitchArea(AreaId.RoyalHall, 0, false);
        player.Wait(3);
        Assert.Contains("hall", player.PlayedSounds);
        Assert.DoesNotContain("radio-polka", player.PlayedSounds);
        player.PlayedSounds.Clear();
        GameManager.SwitchArea(AreaId.TopDeck, 0.6f, false);
        player.Wait(3);
        Assert.Contains("radio-polka", player.PlayedSounds);
        Assert.DoesNotContain("deck", player.PlayedSounds);
        player.Finger.Tap("leftSpeaker");
        player.Wait(1);
        Assert.Equal("dancing", player.Get<Speaker>("leftSpeaker").animator.CurrentState);
    }

    [Theory]
    [InlineData("Cannon", "cannon", "scared-woman")]
    [InlineData("HappyMirror", "mirror", "giggle-woman")]
    public void Only_characters_nearby_react_and_only_once(string name, string sound, string feeling)
    {
        var room = EmptyRoom.Open();
        room.Furnish(name, 1300, -180);
        // Rosa stands 150 from the device and Felix 400, so only her voice may be heard.
        room.Put<Human>("Rosa", 1450, -300);
        room.Put<Human>("Felix", 900, -300);
        room.Finger.Tap(name);
        room.Wait(1.3);
        room.Finger.Tap(name);
        room.Wait(1);
        Assert.Single(room.PlayedSounds, sound);
        Assert.Single(room.PlayedSounds, feeling);
        // The hyphen matters: "-woman" doesn't end with "-man", so Rosa's own sound passes.
        Assert.DoesNotContain(room.PlayedSounds, heard => heard.EndsWith("-man"));
    }

    [Fact]
    public void Swinging_shakes_down_one_apple()
    {
        var room = EmptyRoom.Open();
        // Both chances are set to 100 below, which takes luck out of the test.
        var tree = room.Furnish("SwingTree", 1400, -180).Get<SwingTree>()!;
        (tree.dropItemChance, tree.happyChance) = (100, 100);
        foreach (float x in new[] { -80f, 0, 80 })
        {
            tree.keepSpot.AddChild(room.Put<Item>("Apple", 1400 + x, 200), playAnimate: false);
        }
        room.Put<Human>("Felix", 1100, -300);
        room.Finger.Drag("Felix", new Vector3(1400, 20, 0));
        room.Wait(2.8);
        // The swing has begun but no apple has fallen yet; four seconds later exactly one is gone.
        Assert.Equal(3, tree.keepSpot.ChildObjects.Count);
        room.Wait(4);
        Assert.Equal(2, tree.keepSpot.ChildObjects.Count);
        Assert.Contains("giggle-man", room.PlayedSounds);
    }

    [Fact]
    public void A_landing_bird_rings_the_bell()
    {
        var room = EmptyRoom.Open();
        var perch = room.Furnish("BellPerch", 1400, -180).Get<BellBirdPerch>()!;
        perch.happyChance = 100;
        room.Put<Animal>("BlueBird", 1100, -300);
        room.Finger.Drag("BlueBird", new Vector3(1350, -20, 0));
        room.Wait(0.7);
        // The bird has already started the bell by landing, and the tap must not start it a second
        // time.
        room.Finger.Tap("BellPerch");
        room.Wait(1.5);
        Assert.Single(room.PlayedSounds, "bell-loop");
        Assert.Contains("pet-happy", room.PlayedSounds);
    }
}
