using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>What a finger does with the things in the kitchen.</summary>
public class CarryTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly Item apple;
    private readonly Item cupcake;
    private readonly List<string> told = [];

    public CarryTests()
    {
        apple = player.Put<Item>("Apple", 820, -220);
        cupcake = player.Put<Item>("Cupcake", 700, -260);
        Tell("touch", apple.objectEvents.OnTouchStart);
        Tell("drag", apple.objectEvents.OnDragStart);
        Tell("dragged", apple.objectEvents.OnDragEnd);
        Tell("click", apple.objectEvents.OnClick);
        Tell("end", apple.objectEvents.OnTouchEnd);
    }

    private void Tell(string name, Event<DraggableObject> happening) => happening.Add(_ => told.Add(name));

    private float CameraX => player.Stage.Camera!.Position.X;

    [Fact]
    public void It_is_carried_over_everything_and_falls_onto_the_floor()
    {
        player.Finger.Press("Apple");
        Assert.Equal(SortingLayer.Focus, apple.sortingGroup.layer);
        player.Finger.MoveTo((0, 250));
        Assert.Equal(SortingLayer.Focus, apple.sortingGroup.layer);
        player.Finger.Lift();
        player.Wait(0.75);
        float floor = Floor.At(player.Stage, apple.Position.X)!.Value;
        Assert.InRange(apple.GetBasePosition().Y, floor - 25, floor + 5);
        Assert.Equal(SortingLayer.Default, apple.sortingGroup.layer);
        Assert.Equal(apple.GetBasePosition().Y / 5, apple.Position.Z, 1);
        Assert.Equal(["touch", "drag", "dragged", "end"], told);
        Assert.Equal(["touch-crisp", "lift-crisp", "drop-crisp"], player.Heard.Where(sound => sound.EndsWith("-crisp")).TakeLast(3));
    }

    [Fact]
    public void It_stays_where_it_is_put_down_on_the_floor_and_the_lower_is_in_front()
    {
        player.Finger.Drag("Apple", (-100, -260));
        player.Wait(1);
        Assert.Equal(-260, apple.Position.Y, 1f);
        player.Finger.Drag("Apple", (-100, -200));
        player.Wait(1);
        Assert.True(apple.Position.Z > cupcake.Position.Z);
    }

    /// <summary>Where she stands: in the room, or so near that there is no floor before her.</summary>
    [Theory]
    [InlineData(-280)]
    [InlineData(-340)]
    public void Nothing_falls_behind_somebodys_back(float foot)
    {
        var adult = player.Put<Human>("Adult", 900, foot);
        player.Finger.Drag("Apple", new Vector3(910, 200, 0));
        player.Wait(2);
        Assert.True(IsSeen());

        apple.Position = new(910, 100, 0);
        apple.Drop(Floor.Wall, playAnimate: true); // as furniture does that doesn't want it
        player.Wait(2);
        Assert.True(IsSeen());

        bool IsSeen() => apple.Position.Z < adult.Position.Z || MathF.Abs(apple.Position.X - adult.Position.X) > 60;
    }

    [Fact]
    public void Quick_taps_are_clicks_with_a_pause_between()
    {
        player.Finger.Tap("Apple");
        player.Finger.Tap("Apple");
        player.Wait(1.1);
        player.Finger.Tap("Apple");
        Assert.Equal("touch click end touch end touch click end", string.Join(' ', told));
    }

    [Theory]
    [InlineData(600, 640)]
    [InlineData(-600, 2360)]
    public void The_ground_scrolls_to_its_ends(float drag, float end)
    {
        for (int i = 0; i < 2; i++)
        {
            player.Finger.Press((0, 300));
            player.Finger.MoveTo((drag, 300), 0.2);
            player.Finger.Lift();
        }
        player.Wait(1);
        Assert.Equal(end, CameraX);
    }

    /// <param name="before">How far the finger goes in its last frame but one.</param>
    /// <param name="last">How far it goes in the frame in which it leaves.</param>
    [Theory]
    [InlineData(40, 24, true)]
    [InlineData(40, 0, true)]
    [InlineData(24, 24, false)]
    [InlineData(40, -24, true)]
    public void A_quick_release_lets_the_room_glide_on(float before, float last, bool glides)
    {
        GameManager.GetPlayScreen()!.MoveCameraTo(1400);
        player.Finger.Press((0, 300));
        player.Finger.MoveTo((100, 300), 0.1);
        player.Finger.MoveTo((100 + before, 300), 0.01);
        player.Finger.LiftAt((100 + before + last, 300));
        float left = CameraX;
        Assert.Equal(1400 - 100 - before - last, left, 1f);
        player.Wait(0.2);
        Assert.Equal(glides, CameraX < left - 50);
        player.Wait(0.6);
        float end = CameraX;
        player.Wait(0.2);
        Assert.Equal(end, CameraX);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_thing_held_at_the_edge_is_taken_through_the_whole_room(bool anotherFingerRests)
    {
        if (anotherFingerRests)
        {
            player.SecondFinger.Press((-300, 300));
        }
        float before = CameraX;
        player.Finger.Hold("Apple");
        player.Finger.MoveTo((600, -100));
        player.Wait(4);
        Assert.Equal(2360, CameraX);
        Assert.Equal(CameraX + 600, apple.Position.X, 1f);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(2360, CameraX);
        Assert.NotEqual(before, CameraX);
    }

    [Fact]
    public void Let_go_outside_it_glides_back_into_the_room()
    {
        player.Finger.Hold("Apple");
        player.Finger.MoveTo((630, -100));
        player.Wait(4);
        player.Finger.MoveTo((639, -355));
        player.Finger.Lift();
        Assert.Equal(DraggableMode.Lock, apple.DraggableMode);
        player.Wait(0.5);
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
        Assert.Equal(World.CurrentArea!.AreaLength - apple.GetRightExtents(false), apple.Position.X, 1f);
        Assert.Equal(Floor.BottomLine, apple.GetBasePosition().Y, 1f);
    }

    [Fact]
    public void Two_fingers_carry_two_things()
    {
        player.Finger.Hold("Apple");
        player.SecondFinger.Hold("Cupcake");
        player.Finger.MoveTo((-200, 100));
        player.SecondFinger.MoveTo((200, 100));
        Assert.Equal(400, cupcake.Position.X - apple.Position.X, 30f);
        player.Finger.Lift();
        player.SecondFinger.Cancel();
        player.Wait(1);
        Assert.False(cupcake.IsTouching);
    }

    [Fact]
    public void A_thing_that_is_hidden_in_the_hand_is_let_go()
    {
        player.Finger.Hold("Apple");
        apple.Object.SetActive(false);
        player.Wait(0.1);
        Assert.Equal(["touch", "drag", "dragged", "end"], told);
        apple.Object.SetActive(true);
        AssertStaysWhenTheFingerMoves();
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
    }

    [Fact]
    public void A_thing_that_is_taken_from_the_hand_no_longer_follows_it()
    {
        player.Finger.Hold("Apple");
        apple.ResetTouch();
        player.Wait(0.1);
        Assert.Equal(["touch", "drag", "dragged", "end"], told);
        AssertStaysWhenTheFingerMoves();
    }

    [Fact]
    public void What_is_taken_from_one_hand_another_can_take_at_once()
    {
        player.Finger.Hold("Apple");
        apple.ResetTouch();
        player.Frames(2);
        player.SecondFinger.Hold("Apple");
        player.SecondFinger.MoveTo((200, 100));
        player.Finger.Lift();
        player.Frames(1);
        Assert.True(apple.IsDragging);
        Assert.Equal(player.Stage.Camera!.Position.X + 200, apple.Position.X, 30f);
    }

    [Fact]
    public void Whoever_drops_it_outside_gives_it_back_into_the_room()
    {
        apple.Position = new(World.CurrentArea!.AreaLength + 40, -100, 0);
        apple.ForceDisableGravity();
        apple.Drop(-250, playAnimate: true);
        player.Wait(0.7);
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
        Assert.Equal(World.CurrentArea!.AreaLength - apple.GetRightExtents(false), apple.Position.X, 1f);
    }

    private void AssertStaysWhenTheFingerMoves()
    {
        float x = apple.Position.X;
        player.Finger.MoveTo((200, 100));
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(x, apple.Position.X);
    }

    [Theory]
    [InlineData(-250, false, -250)]
    [InlineData(0, true, 0)]
    [InlineData(0, false, -200)]
    [InlineData(-500, true, -335)]
    [InlineData(400, true, 150)]
    public void Dropped_it_lands_on_the_lower_of_its_lines(float y, bool ignoreField, float lands)
    {
        apple.Position = new Vector3(1000, 150 + apple.GetBottomExtents(false), 0);
        apple.ForceDisableGravity();
        apple.Drop(y, ignoreField, playAnimate: false);
        Assert.Equal(lands, apple.GetBasePosition().Y, 1f);
    }
}
