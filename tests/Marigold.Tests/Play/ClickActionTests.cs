using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>What content can let happen when a thing is tapped.</summary>
public class ClickActionTests
{
    private readonly Player player = EmptyRoom.Open(seed: 5);
    private readonly Item thing;

    public ClickActionTests()
    {
        thing = player.Put<Item>("Apple", 820, -220);
        thing.clickCooldown = 0;
    }

    /// <summary>Taps so many times, and says after each what there is to see.</summary>
    private string Tap(int times, ActionData action, Func<string> look)
    {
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
    public void A_list_is_gone_through_with_or_without_a_rest(bool loops, string expected)
    {
        SceneObject[] shown = [.. "abc".Select(name => player.Stage.Create(name.ToString()))];
        var action = new ActionData { type = ActionType.SwitchActivateObject, objectReferences = shown, boolValue3 = loops };
        Assert.Equal(expected, Tap(5, action, () => shown.FirstOrDefault(one => one.IsActive)?.Name ?? "-"));
    }

    [Fact]
    public void Random_order_shows_everything_once_a_round()
    {
        SceneObject?[] shown = [.. "abcdef".Select(name => player.Stage.Create(name.ToString()))];
        var action = new ActionData { type = ActionType.SwitchActivateObject, objectReferences = shown, boolValue = true, boolValue2 = true, boolValue3 = true };
        string[] seen = Tap(12, action, () => shown.First(one => one!.IsActive)!.Name).Split(' ');
        Assert.Equal("abcdef", string.Concat(seen[..6].Order()));
        Assert.Equal("abcdef", string.Concat(seen[6..].Order()));
        Assert.NotEqual("abcdef", string.Concat(seen[..6]));
    }

    [Fact]
    public void A_toggle_brings_back_what_was_there_before()
    {
        var red = new Color(1, 0, 0);
        var action = new ActionData { type = ActionType.SetSpriteColor, spriteReference = thing.sprite, colorValue = red, boolValue3 = true };
        Assert.Equal("True False True", Tap(3, action, () => (thing.sprite.color == red).ToString()));
    }

    [Theory]
    [InlineData(100, 0.25f, 1)]
    [InlineData(100, 1f, 1)]
    [InlineData(-100, 2f, 0)]
    public void A_hop_ends_where_it_began_whatever_content_says(float height, float factor, float speed)
    {
        var before = thing.Position;
        var action = new ActionData { type = ActionType.Bounce, floatValue = height, bounceFactor = factor, bounceSpeed = speed, maxBounceTime = 0.05f };
        Tap(1, action, () => "");
        Assert.True(thing.Position.Y > before.Y + 5);
        player.Wait(3);
        Assert.Equal(before, thing.Position);
    }

    [Fact]
    public void A_slide_stays_in_the_room_and_ends_when_it_is_touched()
    {
        var action = new ActionData { type = ActionType.Move, floatValue = -5000, floatValue2 = 2 };
        Tap(1, action, () => "");
        player.Wait(2);
        Assert.Equal(100 + thing.GetLeftExtents(false), thing.LocalPosition.X, 1f);

        action.floatValue = 800;
        player.Stage.Camera!.Position = new(640, 0, 0);
        player.Finger.Tap("Apple");
        player.Wait(0.5);
        player.Finger.Hold("Apple");
        float touchedAt = thing.LocalPosition.X;
        player.Finger.Lift();
        player.Wait(2);
        Assert.Equal(touchedAt, thing.LocalPosition.X);
    }

    [Fact]
    public void A_part_with_actions_of_its_own_moves_alone()
    {
        var lid = player.Stage.Create("lid", thing.Object);
        lid.Add(new ObjectPlugin_OnClick { draggableObject = thing, actions = [new() { type = ActionType.Flip, boolValue = true }] });
        player.Finger.Tap("Apple");
        player.Wait(0.1);
        Assert.Equal(-1, lid.LocalScale.X);
        Assert.True(thing.Object.LocalScale.X > 0);
    }

    [Theory]
    [InlineData("nobody", 4)]
    [InlineData("nobody", 1)]
    [InlineData("hand", 1)]
    [InlineData("dock", 1)]
    public void What_a_tap_has_begun_ends_whoever_takes_the_thing_and_does_not_begin_anew(string taker, double after)
    {
        var rosa = player.Put<Human>("Rosa", 1300, -300);
        var pot = player.Put<Item>("Teapot_01", 1000, -220);
        player.Finger.Tap("Teapot_01");
        player.Wait(after);
        switch (taker)
        {
            case "hand": rosa.LeftHand!.Take(pot, playAnimate: false); break;
            case "dock": GameManager.GetPlayScreen()!.dockPanel!.Add(pot, playAnimate: false); break;
            case "nobody": pot.GetAreaParent()!.Object.SetActive(false); break;
        }
        player.Wait(3);
        World.CurrentArea!.Object.SetActive(true);
        player.Wait(0.1);
        Assert.False(player.Get<ParticleEffect>("Teapot_01/steam").IsPlaying);
    }

    [Fact]
    public void What_is_gone_when_its_turn_comes_takes_nobody_with_it()
    {
        var crumb = player.Stage.Create("crumb");
        ActionData Eat(float delay) => new() { type = ActionType.DestroyObject, targetType = TargetType.Custom, objectReference = crumb, delay = delay };
        var plugin = new ObjectPlugin_OnClick { actions = [Eat(0), Eat(0.2f)] };
        thing.Object.Add(plugin);
        plugin.PlayActions();
        player.Wait(0.5);
        Assert.False(crumb.Exists());
        Assert.True(thing.Exists());
    }

    [Fact]
    public void What_may_not_move_or_be_used_up_stays()
    {
        thing.DisableMovementCommand();
        thing.DisableDestroyCommand();
        var before = thing.Position;
        foreach (var type in new[] { ActionType.SetPosition, ActionType.Bounce, ActionType.Flip, ActionType.DestroyObject })
        {
            Tap(1, new ActionData { type = type, vector3Value = Vector3.One, floatValue = 50, boolValue = true }, () => "");
        }
        Assert.True(thing.Exists());
        Assert.Equal(before, thing.Position);
        thing.EnableDestroyCommand();
        player.Finger.Tap("Apple");
        player.Wait(0.2);
        Assert.False(thing.Exists());
    }
}
