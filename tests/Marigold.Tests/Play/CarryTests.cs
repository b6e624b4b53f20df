/*
 * Drives one or two simulated fingers through a furnished-by-hand room and checks how items and
 * characters are dragged, dropped, layered and released, and how the room scrolls. xUnit creates a
 * new instance for each test, so each starts with its own room, apple, cupcake and empty event
 * list. Finger points given as pairs are measured from the camera, while Vector3 points are places
 * in the room. A smaller Z is nearer to the viewer, and many tests ask TouchFinder.FrontMost
 * whether an item can be reached at its own position. Simulated time has to pass, through Wait,
 * Frames or a timed movement, before the results of a drop can be checked.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Picking up, carrying and dropping items, and scrolling the room.</summary>
public class CarryTests
{
    private readonly Player player = EmptyRoom.Open();
    private readonly Item apple;
    private readonly Item cupcake;
    /// <summary>
    /// Names of the apple's touch events in the order they fire. The cupcake is not recorded, so
    /// tests can compare the whole list.
    /// </summary>
    private readonly List<string> events = [];

    public CarryTests()
    {
        apple = player.Put<Item>("Apple", 820, -220);
        cupcake = player.Put<Item>("Cupcake", 700, -260);
        Record("touch", apple.objectEvents.OnTouchStart);
        Record("drag", apple.objectEvents.OnDragStart);
        Record("dragged", apple.objectEvents.OnDragEnd);
        Record("click", apple.objectEvents.OnClick);
        Record("end", apple.objectEvents.OnTouchEnd);
    }

    /// <summary>
    /// The handler ignores the object it is given and keeps just the name, which is enough to
    /// compare order and number.
    /// </summary>
    private void Record(string name, Event<DraggableObject> source) => source.Add(_ => events.Add(name));

    private float CameraX => player.Stage.Camera!.Position.X;

    [Fact]
    public void A_held_item_is_drawn_in_front_and_falls_to_the_floor()
    {
        player.Finger.Press("Apple");
        Assert.Equal(SortingLayer.Focus, apple.sortingGroup.layer);
        player.Finger.MoveTo((0, 250));
        Assert.Equal(SortingLayer.Focus, apple.sortingGroup.layer);
        player.Finger.Lift();
        player.Wait(0.75);
        float floor = Floor.FindTopHeight(player.Stage, apple.Position.X)!.Value;
        Assert.InRange(apple.GetBasePosition().Y, floor - 25, floor + 5);
        Assert.Equal(SortingLayer.Default, apple.sortingGroup.layer);
        // Depth follows the height of the base divided by five: a base at -250 gives a Z of -50.
        // Lower items therefore get a smaller Z and are drawn in front.
        Assert.Equal(apple.GetBasePosition().Y / 5, apple.Position.Z, 1);
        Assert.Equal(["touch", "drag", "dragged", "end"], events);
        // Other sounds may play in between, so the list is filtered first and just the last three
        // matches are compared.
        Assert.Equal(["lift-crisp", "place-crisp", "drop-crisp"], player.PlayedSounds.Where(sound => sound.EndsWith("-crisp")).TakeLast(3));
    }

    [Fact]
    public void An_item_stays_where_it_is_put_and_lower_ones_are_in_front()
    {
        player.Finger.Drag("Apple", (-100, -260));
        player.Wait(1);
        Assert.Equal(-260, apple.Position.Y, 1f);
        player.Finger.Drag("Apple", (-100, -200));
        player.Wait(1);
        // The apple now stands higher on the floor than the cupcake, so it must be farther back,
        // with the larger Z.
        Assert.True(apple.Position.Z > cupcake.Position.Z);
    }

    /// <summary>The height of the character's feet: inside the room, or at its lower edge, with no floor in front.</summary>
    [Theory]
    [InlineData(-280)]
    [InlineData(-340)]
    public void Items_never_land_behind_a_character(float foot)
    {
        var adult = player.Put<Human>("Adult", 900, foot);
        player.Finger.Drag("Apple", new Vector3(910, 200, 0));
        player.Wait(2);
        Assert.True(IsSeen());

        // The second half skips the finger: the apple is placed behind the adult's body and Drop
        // is called directly, so the rule has to hold in Drop too and not just when a finger
        // lifts.
        apple.Position = new(910, 100, 0);
        apple.Drop(Floor.Wall, playAnimate: true); // as when furniture refuses it
        player.Wait(2);
        Assert.True(IsSeen());

        // The apple counts as seen if it is nearer to the viewer or more than 60 to the side. With
        // the adult at 900, an apple at 910 needs the smaller Z, while one at 970 passes at any
        // depth.
        bool IsSeen() => apple.Position.Z < adult.Position.Z || MathF.Abs(apple.Position.X - adult.Position.X) > 60;
    }

    [Fact]
    public void A_second_quick_tap_is_not_a_click()
    {
        // The second tap follows at once and gives touch and end without a click. After 1.1
        // seconds a tap clicks again. The expected text also fixes that a click comes before the
        // end of the touch.
        player.Finger.Tap("Apple");
        player.Finger.Tap("Apple");
        player.Wait(1.1);
        player.Finger.Tap("Apple");
        Assert.Equal("touch click end touch end touch click end", string.Join(' ', events));
    }

    [Theory]
    [InlineData(600, 640)]
    [InlineData(-600, 2360)]
    public void The_room_scrolls_to_its_ends(float drag, float end)
    {
        // The room follows the finger, so dragging right moves the camera left. Two swipes of 600
        // are enough to reach the end, and the exact comparison below shows that the camera stops
        // there without passing it.
        for (int i = 0; i < 2; i++)
        {
            player.Finger.Press((0, 300));
            player.Finger.MoveTo((drag, 300), 0.2);
            player.Finger.Lift();
        }
        player.Wait(1);
        Assert.Equal(end, CameraX);
    }

    /// <param name="before">How far the finger moves in the last frame before it lifts.</param>
    /// <param name="last">How far from there it lifts.</param>
    [Theory]
    [InlineData(40, 24, true)]
    [InlineData(40, 0, true)]
    [InlineData(24, 24, false)]
    [InlineData(40, -24, true)]
    public void A_fast_swipe_lets_the_room_glide_on(float before, float last, bool glides)
    {
        // Starting at 1400 keeps the camera far from both ends, 640 and 2360, so neither of them
        // can cut the glide short.
        GameManager.GetPlayScreen()!.MoveCameraTo(1400);
        player.Finger.Press((0, 300));
        player.Finger.MoveTo((100, 300), 0.1);
        // The speed of this last movement decides about the glide: 40 units are enough and 24 are
        // not. The jump on lifting has no say, as 24 and 24 stay still although they add up to 48,
        // and 40 glides even when the finger lifts 24 back.
        player.Finger.MoveTo((100 + before, 300), 0.01);
        player.Finger.LiftAt((100 + before + last, 300));
        float left = CameraX;
        // The lift itself still scrolls the room. With 40 and 24 the camera is at 1400 - 100 - 40
        // - 24 = 1236 before any glide.
        Assert.Equal(1400 - 100 - before - last, left, 1f);
        player.Wait(0.2);
        Assert.Equal(glides, CameraX < left - 50);
        player.Wait(0.6);
        float end = CameraX;
        player.Wait(0.2);
        // Two equal readings 0.2 seconds apart show that the glide has ended, at most 0.8 seconds
        // after the lift.
        Assert.Equal(end, CameraX);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Holding_an_item_at_the_edge_scrolls_through_the_room(bool anotherFingerRests)
    {
        if (anotherFingerRests)
        {
            // This finger rests on the room and not on an item, so it could scroll the room by
            // itself and compete with the scrolling at the edge.
            player.SecondFinger.Press((-300, 300));
        }
        player.Finger.Hold("Apple");
        player.Finger.MoveTo((600, -100));
        for (int frame = 0; frame < 120; frame++)
        {
            if (anotherFingerRests)
            {
                // The finger alternates between -300 and -299. This movement takes the place of
                // Frames(1) in the other branch, and it must not stop the scrolling.
                player.SecondFinger.MoveTo((-300 + frame % 2, 300), seconds: 0); // no hand is completely still
            }
            else
            {
                player.Frames(1);
            }
        }
        // The camera is at the right end of the room, and the held apple has kept its place under
        // the finger, at 2360 + 600 = 2960.
        Assert.Equal(2360, CameraX);
        Assert.Equal(CameraX + 600, apple.Position.X, 1f);
        player.Finger.Lift();
        player.Wait(1);
        // Lifting the finger must neither scroll the room back nor let it glide.
        Assert.Equal(2360, CameraX);
    }

    /// <summary>Babies and children are drawn taller than their size.</summary>
    /// <param name="hair">The height of a point on the hair above the centre of the body.</param>
    [Theory]
    [InlineData("Baby", 84)]
    [InlineData("Child", 110)]
    public void A_press_or_a_drop_on_the_hair_reaches_the_person(string age, float hair)
    {
        var person = player.Put<Human>(age, 1000, -250);
        var top = person.Position + new Vector3(0, hair, 0);
        player.Finger.Press(top);
        Assert.True(person.IsTouching);
        player.Finger.Lift();
        player.Finger.Drag("Apple", top);
        player.Wait(1);
        // An apple that nobody holds has no Holder, which gives null here and fails the test, so
        // landing beside the person is not enough.
        Assert.Same(person, apple.Holder?.Owner);
    }

    /// <summary>The baby is behind the swan's back, where its touch area is transparent.</summary>
    [Fact]
    public void A_finger_takes_what_is_drawn_under_it()
    {
        var baby = player.Put<Human>("Bo", 980, -240);
        var swan = player.Put<Animal>("Swan_01", 920, -300);
        var face = baby.points.face!.Position;
        // Makes sure the case is a real one: the face lies within the swan's touch area, and the
        // swan stands lower and so in front. Going by the area alone, the swan would take the
        // press.
        Assert.True(swan.UiItem.area.Contains(face.AsVector2()));
        player.Finger.Press(face);
        Assert.Equal((true, false), (baby.IsTouching, swan.IsTouching));
    }

    [Fact]
    public void A_fast_movement_is_a_drag_however_short_it_is()
    {
        player.Finger.Press("Apple");
        // There is no Hold first: moving right after the press must already give a drag, and no
        // click may appear in the list.
        player.Finger.MoveTo((0, 100), 0.1);
        player.Finger.Lift();
        Assert.Equal(["touch", "drag", "dragged", "end"], events);
    }

    [Fact]
    public void A_character_is_carried_away_by_scrolling_with_the_other_hand()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -290);
        // Rosa starts on a chair, so the finger also has to take her out of a spot that holds her.
        player.Furnish("Chair", 1000, -280).GetInChildren<SitSpot>()!.AddChild(rosa, playAnimate: false);
        player.Finger.Hold(rosa.Position);
        player.SecondFinger.Press((300, 300));
        // Swiping 600 to the left moves the camera right by as much. The first finger stays where
        // it is on the screen, so Rosa travels with the camera from 1000 to about 1600.
        player.SecondFinger.MoveTo((-300, 300));
        player.SecondFinger.Lift();
        player.Finger.Lift();
        player.Wait(1);
        Assert.True(rosa.Position.X > 1500);
    }

    [Fact]
    public void An_item_dropped_outside_returns_to_the_room()
    {
        player.Finger.Hold("Apple");
        player.Finger.MoveTo((630, -100));
        // Holding the apple near the edge scrolls the room to its right end, so the next movement
        // brings the apple partly outside the room and not just outside the view.
        player.Wait(4);
        player.Finger.MoveTo((639, -355));
        player.Finger.Lift();
        // The item is locked from the moment the finger lifts until it is back in the room, so
        // this has to be checked before any time passes.
        Assert.Equal(DraggableMode.Lock, apple.DraggableMode);
        player.Wait(0.5);
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
        // The right side of the apple touches the end of the room, so its centre is one right
        // extent before it.
        Assert.Equal(World.CurrentArea!.AreaLength - apple.GetRightExtents(false), apple.Position.X, 1f);
        Assert.Equal(Floor.BottomLine, apple.GetBasePosition().Y, 1f);
    }

    /// <summary>Its drawing is still raised, as after floating on water, and the item moves up to it when the finger lets go.</summary>
    [Fact]
    public void An_item_that_is_raised_just_above_the_floor_lands_on_it()
    {
        float floor = Floor.FindTopHeight(player.Stage, 960)!.Value;
        player.Finger.Hold("Apple");
        // The base lies one bottom extent below the position, so adding that extent holds the base
        // 2.3 above the floor.
        player.Finger.MoveTo(new Vector3(960, floor + 2.3f + apple.GetBottomExtents(false), 0));
        apple.SetOffset(new(0, 2), playAnimate: false);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(floor, apple.GetBasePosition().Y, 5f);
    }

    [Fact]
    public void An_item_dropped_at_the_lower_edge_stays_in_front_of_another()
    {
        // The cupcake gets the depth for -330 although it is placed at -290, so it is farther in
        // front than its height suggests. The apple has to get in front of that depth.
        cupcake.Position = new(700, -290, Floor.DepthAt(-330));
        player.Finger.Drag("Apple", new Vector3(705, -345, 0));
        player.Wait(1);
        Assert.Equal(705, apple.Position.X, 5f);
        Assert.True(apple.Position.Z < cupcake.Position.Z);
    }

    [Fact]
    public void An_item_always_comes_out_from_behind_a_character()
    {
        var rosa = player.Put<Human>("Rosa", 1300, -290);
        // The rounds build on each other: the cupcake may move each time, so Rosa is always
        // dropped at its present position. Eight rounds show that it does not run out of places to
        // go.
        for (int time = 1; time <= 8; time++)
        {
            player.Finger.Drag(rosa.Position, new Vector3(cupcake.Position.X, -240, 0));
            player.Wait(2);
            Assert.True(TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()) == cupcake.UiItem, $"The cupcake is hidden the {time}th time");
            player.Finger.Drag(rosa.Position, new Vector3(1300, -100, 0));
            player.Wait(0.5);
        }
    }

    /// <param name="isHalfHidden">Whether another character already stands in front of half of the item.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_item_stays_in_its_place_while_a_character_is_held_in_front_of_it(bool isHalfHidden)
    {
        // The position is compared exactly at the end, so the slightest shift during the two
        // seconds would fail.
        var place = cupcake.Position;
        if (isHalfHidden)
        {
            player.Put<Human>("Kim", place.X - 60, -310);
        }
        var rosa = player.Put<Human>("Rosa", 1300, -290);
        player.Finger.Hold(rosa.Position);
        // The finger is never lifted, so Rosa hangs in front without having been dropped. In the
        // second case Kim covers the cupcake from 60 to the left and Rosa from 50 to the right, so
        // that together they hide it.
        player.Finger.MoveTo(rosa.Position with { X = place.X + (isHalfHidden ? 50 : 0) });
        player.Wait(2);
        Assert.Equal(place, cupcake.Position);
    }

    [Fact]
    public void An_item_stays_in_its_place_while_a_fairy_flies_past()
    {
        var (place, foot) = (cupcake.Position, cupcake.GetBasePosition());
        var fairy = player.Put<Spirit>("SkyFairy_Blue", foot.X - 100, foot.Y);
        for (float x = -100; x < 100; x += 2)
        {
            // The fairy passes in steps of 2 a frame, from 100 left of the cupcake to 98 right of
            // it, slightly lower and 2 nearer to the viewer. It covers the cupcake just for a
            // moment, which must not make it move.
            fairy.AppearAt(foot + new Vector3(x, -10, -2));
            player.Frames(1);
        }
        Assert.Equal(place, cupcake.Position);
    }

    [Fact]
    public void An_item_comes_out_from_behind_a_character_who_is_tapped_right_after_the_drop()
    {
        var rosa = player.Put<Human>("Rosa", 1300, -290);
        player.Finger.Drag(rosa.Position, rosa.Position with { X = cupcake.Position.X });
        player.Wait(0.15);
        // The press comes 0.15 seconds after the drop and lasts 0.12 seconds. This short touch
        // must not cancel the cupcake's move out from behind Rosa.
        player.Finger.Press(rosa.Position);
        player.Wait(0.12);
        player.Finger.Lift();
        player.Wait(2);
        Assert.Same(cupcake.UiItem, TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()));
    }

    [Fact]
    public void An_item_in_the_corner_of_the_room_comes_out_from_behind_a_character()
    {
        GameManager.GetPlayScreen()!.MoveCameraTo(0);
        var rosa = player.Put<Human>("Rosa", 400, -290);
        // At X 37 on the bottom line the cupcake has hardly any space to the left or further down,
        // so it has to find another way out.
        cupcake.AppearAt(new(37, Floor.BottomLine, Floor.DepthAt(Floor.BottomLine)));
        player.Finger.Drag(rosa.Position, new Vector3(50, -240, 0));
        player.Wait(3);
        Assert.True(TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()) == cupcake.UiItem, $"Rosa at {rosa.Position} hides the cupcake at {cupcake.Position}");
    }

    [Fact]
    public void A_child_does_not_shrink_on_coming_out_from_behind_a_dragon()
    {
        var milo = player.Put<Human>("Milo", 1250, -270);
        player.Put<Animal>("WindDragon_Perfect", 1250, -300);
        float before = milo.Position.Z;
        for (int frame = 0; frame < 60; frame++)
        {
            player.Frames(1);
            // Checked in each of the 60 frames, because a brief change of size would be over by
            // the end.
            Assert.Equal(1, milo.Object.LocalScale.Y);
        }
        // Without this the test would also pass if Milo simply stayed behind the dragon.
        Assert.True(milo.Position.Z < before);
    }

    [Fact]
    public void An_item_comes_out_from_behind_a_summoned_guest()
    {
        var summoning = new Summoning { spirits = { [SpiritData.Find("Fairy/Cupid")!] = 1 } };
        // The guest appears 30 below the cupcake's base, which puts it in front of the cupcake. No
        // finger drops it, so the cupcake has to react to the arrival itself.
        summoning.Summon(apple, cupcake.GetBasePosition() - new Vector3(0, 30, 0), playAnimate: true);
        player.Wait(1.5); // then the guest is announced
        Assert.Same(cupcake.UiItem, TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()));
    }

    [Fact]
    public void A_character_turns_after_moving_one_way_for_more_than_a_tenth_of_a_second()
    {
        var rosa = player.Put<Human>("Rosa", 1000, -260);
        player.Finger.Hold("Rosa");
        for (int frame = 1; frame <= 4; frame++)
        {
            // Looked at before each step, so Rosa must still be unturned after three movements to
            // the right and be mirrored after the fourth. This keeps small trembling of the finger
            // from turning her.
            Assert.True(rosa.Object.LocalScale.X > 0);
            player.Finger.MoveTo((100 + frame * 10, 0), FrameClock.FrameTime);
        }
        Assert.True(rosa.Object.LocalScale.X < 0);
    }

    [Fact]
    public void An_item_comes_out_from_behind_a_toy_that_drives_in_front_of_it()
    {
        // The carriage starts 260 to the right of the cupcake and lower down, so it covers nothing
        // until the tap sends it off.
        player.Put<Item>("DuchessCarriage", 960, -300);
        player.Finger.Tap("DuchessCarriage");
        player.Wait(3);
        Assert.Same(cupcake.UiItem, TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()));
    }

    [Fact]
    public void An_item_comes_out_from_behind_an_animal_in_a_hand()
    {
        var rosa = player.Put<Human>("Rosa", 560, -330);
        cupcake.AppearAt(new(710, -205, Floor.DepthAt(-205)));
        // Rosa stands 150 to the left of the cupcake, so it is the dog in her hand that gets in
        // the way. A held animal has to count as an obstacle too.
        rosa.RightHand!.Take(player.Put<Animal>("GoldenDog", 1100, -300), playAnimate: true);
        player.Wait(2);
        Assert.Same(cupcake.UiItem, TouchFinder.FrontMost(player.Stage, cupcake.Position.AsVector2()));
    }

    [Fact]
    public void A_baby_comes_out_from_behind_an_adult_when_their_dog_is_taken_away()
    {
        var bo = player.Put<Human>("Bo", 1100, -210);
        var dog = player.Put<Animal>("PugDog", 1300, -300);
        bo.RightHand!.Take(dog, playAnimate: false);
        player.Put<Human>("Rosa", 1100, -260);
        // Bo stands behind Rosa and has the dog in hand. Taking the dog away is the event that
        // must bring Bo out, though neither Bo nor Rosa is touched.
        player.Finger.Drag(dog.Position, new Vector3(1400, -250, 0));
        player.Wait(1.5);
        Assert.Same(bo.UiItem, TouchFinder.FrontMost(player.Stage, bo.Position.AsVector2()));
    }

    [Fact]
    public void An_animal_that_falls_asleep_behind_a_toy_comes_out()
    {
        var rabbit = player.Put<Animal>("Rabbit_01", 1100, -220);
        player.Put<Item>("DuchessCarriage", 1100, -235);
        player.Wait(1);
        // While awake, the rabbit stays behind the carriage, which shows that falling asleep is
        // what brings it out.
        Assert.Equal(1100, rabbit.Position.X);
        rabbit.LightSleep();
        player.Wait(1);
        Assert.Same(rabbit.UiItem, TouchFinder.FrontMost(player.Stage, rabbit.UiItem.area.Bounds.Center));
    }

    [Fact]
    public void Two_fingers_carry_two_items()
    {
        player.Finger.Hold("Apple");
        player.SecondFinger.Hold("Cupcake");
        player.Finger.MoveTo((-200, 100));
        player.SecondFinger.MoveTo((200, 100));
        Assert.Equal(400, cupcake.Position.X - apple.Position.X, 30f);
        player.Finger.Lift();
        // A cancelled touch has to release its item just as a lifted finger does, or the cupcake
        // would stay held.
        player.SecondFinger.Cancel();
        player.Wait(1);
        Assert.False(cupcake.IsTouching);
    }

    [Fact]
    public void Hiding_a_held_item_releases_it()
    {
        player.Finger.Hold("Apple");
        // The finger is still down when the apple vanishes. The drag must be closed with the same
        // events, in the same order, as if the finger had lifted.
        apple.Object.SetActive(false);
        player.Wait(0.1);
        Assert.Equal(["touch", "drag", "dragged", "end"], events);
        apple.Object.SetActive(true);
        AssertStaysWhenTheFingerMoves();
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
    }

    [Fact]
    public void ResetTouch_stops_an_item_from_following_the_finger()
    {
        player.Finger.Hold("Apple");
        apple.ResetTouch();
        player.Wait(0.1);
        Assert.Equal(["touch", "drag", "dragged", "end"], events);
        AssertStaysWhenTheFingerMoves();
    }

    [Fact]
    public void After_ResetTouch_another_finger_can_take_the_item()
    {
        player.Finger.Hold("Apple");
        apple.ResetTouch();
        player.Frames(2);
        player.SecondFinger.Hold("Apple");
        player.SecondFinger.MoveTo((200, 100));
        // The first finger lost the apple through ResetTouch, so lifting it now must not end the
        // drag that belongs to the second finger.
        player.Finger.Lift();
        player.Frames(1);
        Assert.True(apple.IsDragging);
        Assert.Equal(player.Stage.Camera!.Position.X + 200, apple.Position.X, 30f);
    }

    [Fact]
    public void Drop_returns_an_item_from_outside_to_the_room()
    {
        apple.Position = new(World.CurrentArea!.AreaLength + 40, -100, 0);
        // With gravity off, the fall and the return to the room must come from Drop alone.
        apple.ForceDisableGravity();
        apple.Drop(-250, playAnimate: true);
        player.Wait(0.7);
        Assert.Equal(DraggableMode.Normal, apple.DraggableMode);
        Assert.Equal(World.CurrentArea!.AreaLength - apple.GetRightExtents(false), apple.Position.X, 1f);
    }

    /// <summary>
    /// Expects the first finger to be still down from the calling test. It moves and lifts that
    /// finger, and the exact comparison shows that the apple no longer reacts to it.
    /// </summary>
    private void AssertStaysWhenTheFingerMoves()
    {
        float x = apple.Position.X;
        player.Finger.MoveTo((200, 100));
        player.Finger.Lift();
        player.Wait(1);
        Assert.Equal(x, apple.Position.X);
    }

    /// <summary>
    /// The values are the height asked for, whether the field is ignored, and where the base lands.
    /// A height of 0 is kept when the field is ignored and otherwise lowered to -200. Too low a
    /// height, -500, is raised to -335, and 400 comes out as 150, the height from which the apple
    /// starts.
    /// </summary>
    [Theory]
    [InlineData(-250, false, -250)]
    [InlineData(0, true, 0)]
    [InlineData(0, false, -200)]
    [InlineData(-500, true, -335)]
    [InlineData(400, true, 150)]
    public void Drop_keeps_the_given_height_within_limits(float y, bool ignoreField, float lands)
    {
        apple.Position = new Vector3(1000, 150 + apple.GetBottomExtents(false), 0);
        apple.ForceDisableGravity();
        // Without animation the apple is at its place when the call returns, so no wait is needed.
        apple.Drop(y, ignoreField, playAnimate: false);
        Assert.Equal(lands, apple.GetBasePosition().Y, 1f);
    }
}
