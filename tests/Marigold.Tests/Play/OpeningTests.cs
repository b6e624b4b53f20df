using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Doors, drawers, curtains and blinds, and what lies behind them.</summary>
public class OpeningTests
{
    private readonly Player player = new(GameStage.Open());
    private readonly List<string> told = [];

    [Fact]
    public void What_is_in_the_fridge_is_in_reach_while_its_door_is_open()
    {
        Go("Kitchen", 0);
        var cheese = player.Get<Item>("fridge/cheese");
        Assert.Equal(DraggableMode.Lock, cheese.DraggableMode);

        player.Finger.Tap("fridge/offStateUiItem");
        Assert.Equal(DraggableMode.Child, cheese.DraggableMode);
        player.Finger.Drag("fridge/cheese", (-300, -250));
        player.Wait(1);
        Assert.Equal(DraggableMode.Normal, cheese.DraggableMode);

        player.Finger.Tap(player.Object("fridge").Position + new Vector3(0, 290, 0)); // above the shelves
        Assert.Equal(DraggableMode.Lock, player.Get<Item>("fridge/sausage").DraggableMode);
        Assert.Equal(["cabinet-open", "cabinet-close"], player.Heard.Where(sound => sound.StartsWith("cabinet")));
    }

    [Fact]
    public void A_locked_door_rattles_and_stays_as_it_is()
    {
        Go("PuzzleHall", 1);
        var door = player.Get<Door>("eggDoor");
        Listen(door);
        player.Finger.Tap("eggDoor");
        door.Open(playAnimate: false);
        Assert.Equal((false, true, 0), (door.IsOn, door.IsLocked, told.Count));
        Assert.Single(player.Heard, "door-locked");

        door.Unlock();
        player.Finger.Tap("eggDoor");
        door.Lock();
        door.Close(playAnimate: true);
        Assert.True(door.IsOn);
        Assert.Equal(["True True"], told);
    }

    /// <summary>What is asked for before the door has woken is how it begins.</summary>
    [Fact]
    public void A_door_begins_as_it_was_told_before_it_woke()
    {
        Go("Kitchen", 0);
        var door = player.Stage.CopyAsleep(GameTemplates.All.Find("Fridge")!, World.CurrentArea!.EnvironmentParent).Get<Door_Swing>()!;
        door.Lock();
        door.SetDoorState(true, playAnimate: true);
        door.SwitchDoorState(playAnimate: true);
        Listen(door);
        Assert.False(door.IsOn);
        player.Heard.Clear();

        door.Object.SetActive(true);
        Assert.Equal((true, true), (door.IsOn, door.IsLocked));
        Assert.Equal(["True False"], told);
        Assert.DoesNotContain("cabinet-open", player.Heard);
    }

    [Fact]
    public void Of_two_sliding_leaves_one_is_always_shut()
    {
        Go("Bathroom", 1);
        var cupboard = player.Get<Door_DoubleSlide>("bathroom/cupboard");
        cupboard.Open(playAnimate: true);
        Assert.Equal((true, false), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        player.Wait(0.4);
        Assert.Equal(cupboard.rightDoorObject!.LocalPosition.X, cupboard.leftDoorObject!.LocalPosition.X);

        // The other leaf brings this one back first, and opens at the next tap.
        Listen(cupboard);
        cupboard.OnSetLeftDoorState.Add((isOn, _) => told.Add($"left {isOn}"));
        cupboard.OnSetRightDoorState.Add((isOn, _) => told.Add($"right {isOn}"));
        player.Finger.Tap("bathroom/cupboard/rightUiItem");
        Assert.Equal(["False True", "left False", "False True", "right False"], told);
        player.Wait(0.4);
        player.Finger.Tap("bathroom/cupboard/rightUiItem");
        Assert.Equal((false, true), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        cupboard.Open(playAnimate: false);
        Assert.Equal((true, false), (cupboard.IsLeftDoorOn, cupboard.IsRightDoorOn));
        cupboard.Close(playAnimate: false);
        Assert.False(cupboard.IsOn);

        player.Finger.Press("bathroom/cupboard/leftUiItem");
        player.SecondFinger.Press("bathroom/cupboard/rightUiItem"); // together with a brother
        Assert.True(cupboard.IsOn);
    }

    [Fact]
    public void A_drawn_curtain_hides_whoever_sits_behind_it_and_takes_its_light()
    {
        Go("RoyalHall", 0.2f);
        var curtain = player.Get<Curtain>("windowSeat");
        var seat = player.Get<ControlSpot>("windowSeat");
        GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: false);
        player.Wait(2.2);
        float open = World.CurrentArea!.mainLight!.Intensity;
        player.Finger.Tap("windowSeat");
        Assert.Equal((false, ControlSpotMode.Lock), (curtain.IsOn, seat.ControlSpotMode));
        curtain.SetCurtainActive(false);
        Assert.Equal(open - curtain.lightIntensity, World.CurrentArea.mainLight.Intensity, 0.001f);

        player.Finger.Tap("windowSeat/offStateUiItem");
        Assert.Equal((true, ControlSpotMode.Normal), (curtain.IsOn, seat.ControlSpotMode));
        Assert.Equal(open, World.CurrentArea.mainLight.Intensity, 0.001f);
        GameManager.SwitchTimeCycle(DayNightCycle.Day, playAnimate: false);
    }

    [Fact]
    public void Blinds_run_to_their_end_before_they_can_be_touched_again()
    {
        Go("Bathroom", 0.5f);
        var blinds = player.Get<Blinds>("bathroom/window");
        player.Finger.Tap(new Vector3(1130, 150, 0)); // below the sun, which is felt around it
        player.Wait(0.5);
        Assert.InRange(blinds.blindsObject.LocalPosition.Y, 1, blinds.blindsRange - 1);
        Assert.False(blinds.onStateUiItem.Object.IsActive || blinds.offStateUiItem.Object.IsActive);
        player.Wait(0.6);
        Assert.Equal((0, true), (blinds.blindsObject.LocalPosition.Y, blinds.offStateUiItem.Object.IsActive));
    }

    private void Go(string scene, float section)
    {
        player.Start(scene);
        player.Wait(0.2);
        GameManager.GetPlayScreen()!.ScrollToSection(section);
        player.Frames(2);
    }

    private void Listen(Door door) => door.OnSetDoorState.Add((isOn, playAnimate) => told.Add($"{isOn} {playAnimate}"));
}
