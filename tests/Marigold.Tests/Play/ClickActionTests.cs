/*
 * Checks what happens when taps run the actions described by ActionData. Most tests pass an action
 * to Tap, which attaches it to the apple through an ObjectPlugin_OnClick, taps and notes what is
 * seen each time. Others tap finished content, such as a camera, a shower or a teapot, to check
 * how long effects last and that they end properly. The apple and the room are new for each test,
 * but plugins stay on the apple within a test, so later taps run the earlier actions as well.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The actions that content can attach to a tap.</summary>
public class ClickActionTests
{
    /// <summary>
    /// The fixed seed keeps the random order the same in each run, which the test of shuffled
    /// entries relies on.
    /// </summary>
    private readonly Player player = EmptyRoom.Open(seed: 5);
    private readonly Item thing;

    public ClickActionTests()
    {
        thing = player.Put<Item>("Apple", 820, -220);
        // Tap taps about every 0.1 seconds. With a cooldown on the item or on the plugin, some of
        // these taps would not count.
        thing.clickCooldown = 0;
    }

    /// <summary>Taps the item several times, and returns what is seen after each tap.</summary>
    private string Tap(int times, ActionData action, Func<string> look)
    {
        // The plugin is not removed afterwards. Calling Tap again adds another one, and a plain
        // tap on the apple runs them all.
        var plugin = new ObjectPlugin_OnClick { actions = [action], clickCooldown = 0 };
        thing.Object.Add(plugin);
        var seen = new List<string>();
        for (int i = 0; i < times; i++)
        {
            player.Finger.Tap("Apple");
            player.Wait(0.1);
            seen.Add(look());
        }
        return string.Join(' ', seen);
    }

    [Theory]
    [InlineData(false, "a b c - a")]
    [InlineData(true, "a b c a b")]
    public void A_list_loops_directly_or_after_an_empty_turn(bool loops, string expected)
    {
        SceneObject[] shown = [.. "abc".Select(name => player.Stage.Create(name.ToString()))];
        var action = new ActionData { type = ActionType.SwitchActivateObject, objectReferences = shown, boolValue3 = loops };
        // A dash stands for no active entry. Without looping, the fourth tap hides everything and
        // the fifth starts again at a; with looping, the fourth already shows a.
        Assert.Equal(expected, Tap(5, action, () => shown.FirstOrDefault(entry => entry.IsActive)?.Name ?? "-"));
    }

    [Fact]
    public void Random_order_uses_each_entry_once_a_round()
    {
        SceneObject?[] shown = [.. "abcdef".Select(name => player.Stage.Create(name.ToString()))];
        var action = new ActionData { type = ActionType.SwitchActivateObject, objectReferences = shown, boolValue = true, boolValue2 = true, boolValue3 = true };
        string[] seen = Tap(12, action, () => shown.First(entry => entry!.IsActive)!.Name).Split(' ');
        // Sorting the first six results must give each letter exactly once; a repeated entry would
        // push another one out. The next line asks the same of the second round.
        Assert.Equal("abcdef", string.Concat(seen[..6].Order()));
        Assert.Equal("abcdef", string.Concat(seen[6..].Order()));
        // Unsorted, the round must differ from the plain order, or the entries were not shuffled
        // at all.
        Assert.NotEqual("abcdef", string.Concat(seen[..6]));
    }

    [Fact]
    public void A_toggle_restores_the_previous_value()
    {
        var red = new Color(1, 0, 0);
        var action = new ActionData { type = ActionType.SetSpriteColor, spriteReference = thing.sprite, colorValue = red, boolValue3 = true };
        Assert.Equal("True False True", Tap(3, action, () => (thing.sprite.color == red).ToString()));
    }

    /// <summary>
    /// The odd settings are the point: a factor of 1 or 2, a negative height and a speed of 0 must
    /// neither keep the item bouncing for ever nor leave it displaced.
    /// </summary>
    [Theory]
    [InlineData(100, 0.25f, 1)]
    [InlineData(100, 1f, 1)]
    [InlineData(-100, 2f, 0)]
    public void A_bounce_ends_where_it_began_for_any_settings(float height, float factor, float speed)
    {
        var before = thing.Position;
        var action = new ActionData { type = ActionType.Bounce, floatValue = height, bounceFactor = factor, bounceSpeed = speed, maxBounceTime = 0.05f };
        Tap(1, action, () => "");
        // Tap has already waited 0.1 seconds, so the item is in the air. It goes up even when the
        // height is negative.
        Assert.True(thing.Position.Y > before.Y + 5);
        player.Wait(3);
        Assert.Equal(before, thing.Position);
    }

    [Theory]
    [InlineData(-310, 0.3)]
    [InlineData(100, 0.1)]
    public void A_bounce_ends_when_the_item_is_carried_away(float height, double seconds)
    {
        var action = new ActionData { type = ActionType.Bounce, floatValue = 100, bounceFactor = 0.5f };
        Tap(1, action, () => "");
        player.Finger.Press("Apple");
        player.Finger.MoveTo((200, height), seconds);
        player.Finger.Lift();
        player.Wait(0.7);
        var landed = thing.Position;
        player.Wait(0.2);
        // A bounce that was still running would move the item between the two readings or pull it
        // back to where it was tapped.
        Assert.Equal(landed, thing.Position);
    }

    [Fact]
    public void A_move_stays_in_the_room_and_stops_when_touched()
    {
        var action = new ActionData { type = ActionType.Move, floatValue = -5000, floatValue2 = 2 };
        Tap(1, action, () => "");
        player.Wait(2);
        // The move of -5000 is cut off where the left side of the apple is 100 from the origin of
        // its parent.
        Assert.Equal(100 + thing.GetLeftExtents(false), thing.LocalPosition.X, 1f);

        // The plugin from Tap still holds this same action object, so changing it here is enough
        // for the next tap to move the apple the other way.
        action.floatValue = 800;
        player.Stage.Camera!.Position = new(640, 0, 0);
        player.Finger.Tap("Apple");
        player.Wait(0.5);
        player.Finger.Hold("Apple");
        float touchedAt = thing.LocalPosition.X;
        // The apple has left the left end, so the touch interrupts a real movement. The unchanged
        // X two seconds after the lift shows that the move does not resume.
        Assert.True(touchedAt > 200);
        player.Finger.Lift();
        player.Wait(2);
        Assert.Equal(touchedAt, thing.LocalPosition.X);
    }

    [Theory]
    [InlineData(SetPositionMode.X, "<10, 2, 3> <20, 2, 3> <1, 2, 3> <10, 2, 3>")]
    [InlineData(SetPositionMode.Y, "<1, 10, 3> <1, 20, 3> <1, 2, 3> <1, 10, 3>")]
    [InlineData(SetPositionMode.Z, "<1, 2, 10> <1, 2, 20> <1, 2, 3> <1, 2, 10>")]
    public void Taps_move_a_part_to_each_position_and_back(SetPositionMode mode, string places)
    {
        var part = player.Stage.Create("part");
        part.LocalPosition = new(1, 2, 3);
        var action = new ActionData
        {
            type = ActionType.SwitchPosition,
            targetType = TargetType.Custom,
            objectReference = part,
            setPositionMode = mode,
            floatValues = [10, 20],
        };
        // The list has two values, so the third tap restores the starting coordinate and the
        // fourth begins again with 10. The other two coordinates must keep their values
        // throughout.
        Assert.Equal(places, Tap(4, action, () => part.LocalPosition.ToString()));
    }

    [Fact]
    public void A_camera_flash_goes_out_by_itself()
    {
        player.Put<Item>("Camera_01", 1100, -250);
        player.Finger.Tap("Camera_01");
        player.Wait(0.1);
        var flash = player.Stage.Find("CameraFlash")!;
        Assert.True(flash.GetInChildren<Light>()!.Intensity > 0);
        player.Wait(2);
        // The flash has to be gone from the stage, not merely dark, so that repeated photos leave
        // nothing behind.
        Assert.False(flash.Exists());
    }

    [Fact]
    public void A_second_tap_prolongs_the_rain_in_the_shower()
    {
        player.Furnish("Shower", 1100, -182);
        player.Finger.Tap("cloud");
        player.Wait(2.8);
        // The second tap comes 2.8 seconds after the first. The rain must still fall a second
        // later and be over within four seconds of that tap, so a tap neither stops the rain nor
        // makes it endless.
        player.Finger.Tap("cloud");
        player.Wait(1);
        Assert.True(player.Get<ParticleEffect>("rain").IsPlaying);
        player.Wait(3);
        Assert.False(player.Get<ParticleEffect>("rain").IsPlaying);
    }

    [Fact]
    public void The_shower_washes_for_as_long_as_it_rains()
    {
        player.Furnish("Shower", 1100, -182);
        player.Finger.Tap("cloud");
        player.Wait(1);
        Assert.True(player.Object("wet").IsActive);
        player.Finger.Tap("cloud");
        player.Wait(2.5);
        // The two states are compared with each other and not with a fixed value: whether the rain
        // has ended by now or not, the washing must agree with it.
        Assert.Equal(player.Get<ParticleEffect>("rain").IsPlaying, player.Object("wet").IsActive);
    }

    [Fact]
    public void A_part_with_its_own_actions_moves_alone()
    {
        var lid = player.Stage.Create("lid", thing.Object);
        // The plugin sits on the lid but listens to taps on the apple. The flip applies to the
        // object that carries the plugin, so the lid is mirrored and the apple is not.
        lid.Add(new ObjectPlugin_OnClick { draggableObject = thing, actions = [new() { type = ActionType.Flip, boolValue = true }] });
        player.Finger.Tap("Apple");
        player.Wait(0.1);
        Assert.Equal(-1, lid.LocalScale.X);
        Assert.True(thing.Object.LocalScale.X > 0);
    }

    [Theory]
    [InlineData("left", 4)]
    [InlineData("left", 1)]
    [InlineData("taken in hand", 1)]
    [InlineData("put away", 1)]
    public void An_action_ends_even_if_the_item_is_taken_away_and_does_not_restart(string meanwhile, double after)
    {
        var rosa = player.Put<Human>("Rosa", 1300, -300);
        var pot = player.Put<Item>("Teapot_01", 1000, -220);
        var steam = player.Get<ParticleEffect>("Teapot_01/steam");
        player.Finger.Tap("Teapot_01");
        player.Wait(0.5);
        Assert.True(steam.IsPlaying);
        // The delay decides how long after the tap, in addition to the first 0.5 seconds, the pot
        // is taken away.
        player.Wait(after);
        switch (meanwhile)
        {
            case "taken in hand": rosa.LeftHand!.Take(pot, playAnimate: false); break;
            case "put away": GameManager.GetPlayScreen()!.dockPanel!.Add(pot, playAnimate: false); break;
            // Hiding the whole area is how leaving it is played here. The pot goes inactive along
            // with it while its action may still be running.
            case "left": pot.GetAreaParent()!.Object.SetActive(false); break;
        }
        player.Wait(3);
        // The area is shown again after three seconds. An action that was merely paused would go
        // on now, and the steam would be back.
        World.CurrentArea!.Object.SetActive(true);
        player.Wait(0.1);
        Assert.False(steam.IsPlaying);
    }

    [Fact]
    public void Destroying_a_missing_target_does_not_destroy_the_item()
    {
        var crumb = player.Stage.Create("crumb");
        ActionData DestroyCrumb(float delay) => new() { type = ActionType.DestroyObject, targetType = TargetType.Custom, objectReference = crumb, delay = delay };
        // The first action destroys the crumb at once, so the second finds its target gone 0.2
        // seconds later. If a missing target were replaced by the object that carries the plugin,
        // the apple would be destroyed.
        var plugin = new ObjectPlugin_OnClick { actions = [DestroyCrumb(0), DestroyCrumb(0.2f)] };
        thing.Object.Add(plugin);
        plugin.PlayActions();
        player.Wait(0.5);
        Assert.False(crumb.Exists());
        Assert.True(thing.Exists());
    }

    [Fact]
    public void Moving_and_destroying_can_be_disabled()
    {
        thing.DisableMovementCommand();
        thing.DisableDestroyCommand();
        var before = thing.Position;
        foreach (var type in new[] { ActionType.SetPosition, ActionType.Bounce, ActionType.Flip, ActionType.DestroyObject })
        {
            // Each round adds a plugin, so by the last tap all four actions run together, and the
            // apple must still be there and unmoved.
            Tap(1, new ActionData { type = type, vector3Value = Vector3.One, floatValue = 50, boolValue = true }, () => "");
        }
        Assert.True(thing.Exists());
        Assert.Equal(before, thing.Position);
        thing.EnableDestroyCommand();
        // This tap uses the plugins attached above. The apple now disappears, which shows that the
        // destroy action itself worked and that just the disabled command had held it back.
        player.Finger.Tap("Apple");
        player.Wait(0.2);
        Assert.False(thing.Exists());
    }
}
