/*
 * Checks things that open and close, and the effect on what they cover: food, a seat, the room
 * light. The tests run in the real stage rather than an empty room, so each first visits the area
 * that holds its object. Doors report through OnSetDoorState, which Listen writes into the shared
 * events list as "isOn playAnimate"; comparing that list shows the order of changes and also that
 * nothing else was reported.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Doors, drawers, curtains and blinds, and what lies behind them.</summary>
public class OpeningTests
{
    private readonly Player player = new(GameStage.Open());
    private readonly List<string> events = [];

    [Fact]
    public void Food_in_the_fridge_can_be_taken_while_the_door_is_open()
    {
        player.Visit("Kitchen", 0);
        var cheese = player.Get<Item>("fridge/cheese");
        Assert.Equal(DraggableMode.Lock, cheese.DraggableMode);

        player.Finger.Tap("fridge/offStateUiItem");
        // An open door turns its food from Lock to Child, which can be dragged. Once dropped
        // outside, the cheese is Normal and no longer follows the door, while the sausage left
        // inside is locked again by closing.
        Assert.Equal(DraggableMode.Child, cheese.DraggableMode);
        player.Finger.Drag("fridge/cheese", (-300, -250));
        player.Wait(1);
        Assert.Equal(DraggableMode.Normal, cheese.DraggableMode);

        player.Finger.Tap(player.Object("fridge").Position + new Vector3(0, 290, 0)); // above the shelves
        Assert.Equal(DraggableMode.Lock, player.Get<Item>("fridge/sausage").DraggableMode);
        Assert.Equal(["cabinet-open", "cabinet-close"], player.PlayedSounds.Where(sound => sound.StartsWith("cabinet")));
    }

    [Fact]
    public void A_locked_door_rattles_and_does_not_move()
    {
        player.Visit("PuzzleHall", 2750);
        var door = player.Get<Door>("eggDoor");
        Listen(door);
        player.Finger.Tap("eggDoor");
        // Opening by code is refused like the tap. The two attempts together give one rattle and
        // no event.
        door.Open(playAnimate: false);
        Assert.Equal((false, true, 0), (door.IsOn, door.IsLocked, events.Count));
        Assert.Single(player.PlayedSounds, "door-locked");

        door.Unlock();
        player.Finger.Tap("eggDoor");
        // The lock holds an open door too: Close changes nothing and raises no event, so the list
        // keeps just the "True True" of the tap.
        door.Lock();
        door.Close(playAnimate: true);
        Assert.True(door.IsOn);
        Assert.Equal(["True True"], events);
    }

    [Fact]
    public void A_door_starts_as_it_was_set_before_waking()
    {
        player.Visit("Kitchen", 0);
        // The copy stays inactive so that its state can be set before it wakes. The lock doesn't
        // hinder this, and SwitchDoorState doesn't undo the open state.
        var door = player.Stage.CopyInactive(GameTemplates.All.Find("Fridge")!, World.CurrentArea!.EnvironmentParent).Get<Door_Swing>()!;
        door.Lock();
        door.SetDoorState(true, playAnimate: true);
        door.SwitchDoorState(playAnimate: true);
        Listen(door);
        Assert.False(door.IsOn);
        player.PlayedSounds.Clear();

        door.Object.SetActive(true);
        Assert.Equal((true, true), (door.IsOn, door.IsLocked));
        // Waking applies the stored state in one step: a single event without animation, although
        // animation was asked for, and no opening sound.
        Assert.Equal(["True False"], events);
        Assert.DoesNotContain("cabinet-open", player.PlayedSounds);
    }

    [Fact]
    public void Only_one_sliding_door_is_open_at_a_time()
    {
        player.Visit("Bathroom", 2250);
        var cupboard = player.Get<Door_DoubleSlide>("bathroom/cupboard");
        cupboard.Open(playAnimate: true);
        // Open without a side means the left door. Once it has slid, both doors stand at the same
        // X, one over the other.
        Assert.Equal((true, false), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        player.Wait(0.4);
        Assert.Equal(cupboard.rightDoorObject!.LocalPosition.X, cupboard.leftDoorObject!.LocalPosition.X);

        // A tap on the other door only closes this one; the next tap opens the other.
        Listen(cupboard);
        cupboard.OnSetLeftDoorState.Add((isOn, _) => events.Add($"left {isOn}"));
        cupboard.OnSetRightDoorState.Add((isOn, _) => events.Add($"right {isOn}"));
        player.Finger.Tap("bathroom/cupboard/rightUiItem");
        // The tap sets both sides to closed. Each side raises the general door event first and
        // then its own, which gives four entries in this order.
        Assert.Equal(["False True", "left False", "False True", "right False"], events);
        player.Wait(0.4);
        player.Finger.Tap("bathroom/cupboard/rightUiItem");
        Assert.Equal((false, true), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        // Opening the left door also closes the right one, which was open until now.
        cupboard.Open(playAnimate: false);
        Assert.Equal((true, false), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        cupboard.Close(playAnimate: false);
        Assert.False(cupboard.IsOn);
    }

    [Fact]
    public void A_closed_curtain_locks_the_seat_behind_it_and_dims_the_room()
    {
        player.Visit("RoyalHall", 600);
        var curtain = player.Get<Curtain>("windowSeat");
        var seat = player.Get<ControlSpot>("windowSeat");
        GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: false);
        player.Wait(2.2);
        float open = World.CurrentArea!.mainLight!.Intensity;
        player.Finger.Tap("windowSeat");
        Assert.Equal((false, ControlSpotMode.Lock), (curtain.IsOn, seat.ControlSpotMode));
        // The curtain is closed already. Closing it again must not take its light away a second
        // time, so the room is darker by lightIntensity just once.
        curtain.SetCurtainActive(false);
        Assert.Equal(open - curtain.lightIntensity, World.CurrentArea.mainLight.Intensity, 0.001f);

        player.Finger.Tap("windowSeat/offStateUiItem");
        Assert.Equal((true, ControlSpotMode.Normal), (curtain.IsOn, seat.ControlSpotMode));
        Assert.Equal(open, World.CurrentArea.mainLight.Intensity, 0.001f);
        // The time of day is set through the static GameManager, so it is put back to day at the
        // end.
        GameManager.SwitchTimeCycle(DayNightCycle.Day, playAnimate: false);
    }

    [Fact]
    public void Blinds_ignore_touches_until_they_have_stopped_moving()
    {
        player.Visit("Bathroom", 1125);
        var blinds = player.Get<Blinds>("bathroom/window");
        player.Finger.Tap(new Vector3(1130, 150, 0)); // below the sun, whose touch area is larger than its picture
        player.Wait(0.5);
        // At 0.5 s the blinds are between their two ends and both touch items are off, so a tap
        // can't turn them around halfway. By 1.1 s they rest at 0 and can be touched again.
        Assert.InRange(blinds.blindsObject.LocalPosition.Y, 1, blinds.blindsRange - 1);
        Assert.False(blinds.onStateUiItem.Object.IsActive || blinds.offStateUiItem.Object.IsActive);
        player.Wait(0.6);
        Assert.Equal((0, true), (blinds.blindsObject.LocalPosition.Y, blinds.offStateUiItem.Object.IsActive));
    }

    private void Listen(Door door) => door.OnSetDoorState.Add((isOn, playAnimate) => events.Add($"{isOn} {playAnimate}"));
}
