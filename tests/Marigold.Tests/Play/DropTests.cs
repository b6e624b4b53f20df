/*
 * Carries objects into the rooms with simulated fingers and checks where they come to rest. The
 * two theories run once per area: DropFromFingers spawns eight objects and lets go of them, then
 * LastingFault asks a check, WhyCovered or WhyHidden, about each one. Faults are gathered as
 * messages and asserted at the end, so that one run names all it found. The test with the gown
 * instead leaves and re-enters an area in the middle of a drop. The helpers read World.CurrentArea
 * and GameManager, so player.Start has to come before them.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Drops items all over every area. None may end up out of reach behind furniture.</summary>
public class DropTests
{
    /// <summary>
    /// Pointer ids run from 1 to this number, while arrays and the callbacks count from 0.
    /// </summary>
    private const int Fingers = 8;

    /// <summary>Ignores the interface, as a dialog that has just opened covers nothing for long.</summary>
    private static readonly ColliderFilter InRoom = new(-1, -150);

    public static TheoryData<AreaId> Areas => [.. Enum.GetValues<AreaId>()];

    [Theory]
    [MemberData(nameof(Areas))]
    public void Dropped_items_can_be_picked_up_again(AreaId id)
    {
        var player = new Player(GameStage.Open());
        player.Start(id.ToString());
        player.Wait(0.2);
        var screen = GameManager.GetPlayScreen()!;
        var covered = new List<string>();
        // The eight fingers stand 80 apart and so span 560, a little less than the camera's step
        // of 600.
        for (float x = 640; x < World.CurrentArea!.AreaLength - 560; x += 600)
        {
            screen.UnlockScreen();
            screen.MoveCameraTo(x);
            screen.LockScreen(); // the fingers start on the sky, and would scroll the room
            // Ten rows, from -300 to 240; 300 itself is left out.
            for (float y = -300; y < 300; y += 60)
            {
                foreach (var thing in DropFromFingers(player, _ => "Strawberry", i => new(i * 80 - 280, y), rest: 2.5))
                {
                    // The camera stays where it is for this check, so the player argument is not
                    // needed.
                    if (LastingFault(player, thing, static (_, thing) => WhyCovered(thing)) is { } why)
                    {
                        covered.Add(why);
                    }
                    // Removed before the next row falls, or these objects could cover the new
                    // ones.
                    thing.Object.Destroy();
                }
            }
        }
        Assert.True(covered.Count == 0, string.Join(", ", covered));
    }

    /// <summary>Drops about 2000 random objects while doors and machines move. They may be eaten or put away, but not hidden.</summary>
    [Theory]
    [MemberData(nameof(Areas))]
    public void Dropped_objects_stay_visible_while_furniture_moves(AreaId id)
    {
        var player = new Player(GameStage.Open());
        player.Start(id.ToString());
        player.Wait(0.2);
        // Seeded with the area's number, so each area has its own series of rolls.
        var dice = new Dice((int)id);
        // Sorted, so that a roll picks the same template whatever order Names has. Only items with
        // a positive template id and residents with a target take part.
        string[] templates = [.. GameTemplates.All.Names.Where(static name =>
            GameTemplates.All.Find<DraggableObject>(name) is Item { data.templateId: > 0 } or Resident { Target: not null }).Order()];
        var hidden = new List<string>();
        // 28 rounds with eight fingers make 224 drops in each area.
        for (int time = 0; time < 28; time++)
        {
            var screen = GameManager.GetPlayScreen()!;
            // The lock from the round before would still hold the camera.
            screen.UnlockScreen();
            screen.MoveCameraTo(dice.Range(640f, World.CurrentArea!.AreaLength - 640));
            player.Frames(1);
            TapScenery(player, dice);
            screen.LockScreen();
            var things = DropFromFingers(player, _ => dice.Pick(templates), _ => new(dice.Range(-620f, 620f), dice.Range(-345f, 345f)), rest: 3);
            player.CloseDialogs();
            foreach (var thing in things)
            {
                // WhyHidden unlocks the screen and moves the camera to each object, which is why
                // every round sets both again.
                if (LastingFault(player, thing, WhyHidden) is { } why)
                {
                    hidden.Add(why);
                }
            }
            Array.ForEach(things, static thing => thing.Object.Destroy());
        }
        Assert.True(hidden.Count == 0, string.Join(", ", hidden));
    }

    /// <summary>A held item is larger. If it shrinks back while the area is hidden, its foot leaves the floor without an event.</summary>
    [Fact]
    public void An_item_dropped_just_before_leaving_lies_on_the_floor_on_return()
    {
        var player = new Player(GameStage.Open());
        player.Start("DuchessBedroom");
        player.Wait(0.2);
        var gown = player.Get<Item>("gown");
        GameManager.GetPlayScreen()!.MoveCameraTo(gown.Position.X);
        // Twelve drops, from -60 down to -126, each starting where the gown lay after the last
        // one.
        for (float y = -60; y > -130; y -= 6)
        {
            player.Finger.Drag(gown.Position, new Vector3(1200, y, 0), 0.1);
            // Two frames only, so that the area is switched while the item is still changing. A
            // longer wait would let it settle and test nothing.
            player.Frames(2);
            GameManager.SwitchArea(AreaId.Kitchen, 0.5f, showAds: false);
            player.Wait(2);
            GameManager.SwitchArea(AreaId.DuchessBedroom, 0.5f, showAds: false);
            player.Wait(3);
            Assert.Empty(LostAndFound.FindFaults());
        }
    }

    /// <summary>Carries an object to a place with each finger, lets go of all at once and waits.</summary>
    private static DraggableObject[] DropFromFingers(Player player, Func<int, string> templateOf, Func<int, Vector2> placeOf, double rest)
    {
        var fingers = player.Stage.Fingers;
        var places = Enumerable.Range(0, Fingers).Select(placeOf).ToArray();
        // The fingers must be down before the loop, which looks them up by id.
        Send(PointerPhase.Down, _ => new(0, 355));
        var things = new DraggableObject[Fingers];
        for (int i = 0; i < Fingers; i++)
        {
            var finger = fingers.Find(i + 1)!;
            var found = GameTemplates.All.Find<DraggableObject>(templateOf(i))!;
            // The object appears under its finger, and TakeOver then hands it that finger, so no
            // press has to hit it.
            things[i] = player.Stage.SpawnFromPool(found, World.CurrentArea!.DraggableObjectParent, new(finger.WorldPosition, 0), 0);
            things[i].UiItem.TakeOver(finger);
        }
        player.Wait(0.3);
        // Move and release are sent apart, each with two frames, so that the objects reach their
        // places before they are let go.
        Send(PointerPhase.Move, i => places[i]);
        Send(PointerPhase.Up, i => places[i]);
        player.Wait(rest);
        return things;

        void Send(PointerPhase phase, Func<int, Vector2> place)
        {
            for (int i = 0; i < Fingers; i++)
            {
                fingers.Queue.Add(new(phase, i + 1, place(i)));
            }
            // Runs after all eight events are queued, so that the fingers act together.
            player.Frames(2);
        }
    }

    /// <summary>Taps up to three pieces of scenery in view, but no gates, so that doors and machines move.</summary>
    private static void TapScenery(Player player, Dice dice)
    {
        var scenery = World.CurrentArea!.Object.FindAll<TouchItem>();
        var view = Box.Around(player.Stage.Camera!.Position.AsVector2(), Camera.ViewSize);
        // The last condition looks at what is in front at the centre, as the tap would hit a gate
        // there even if the piece behind it is harmless.
        scenery.RemoveAll(item => !item.Object.IsActive || !view.Contains(item.area.Bounds.Center)
            || item.Object.Get<DraggableObject>() is not null || TouchFinder.FrontMost(player.Stage, item.area.Bounds.Center)?.Object.Get<WarpGate>() is not null);
        // The same piece may be picked twice, which can open and close a door. With no scenery
        // left there is no tap.
        for (int tap = 0; tap < 3 && scenery.Count > 0; tap++)
        {
            // Bounds are in the room but taps are in the view. They are read at each tap, as an
            // earlier one may have moved the piece.
            player.Finger.Tap(player.Stage.Camera.ToView(dice.Pick(scenery).area.Bounds.Center));
            player.CloseDialogs();
        }
        player.Wait(0.5);
        player.CloseDialogs();
    }

    /// <summary>Returns a fault only if it lasts for three seconds, as moving objects may cover an item for a moment.</summary>
    private static string? LastingFault(Player player, DraggableObject thing, Func<Player, DraggableObject, string?> why)
    {
        // Objects without a fault return at once, which saves the three seconds for most of a
        // run's drops.
        if (Why() is null)
        {
            return null;
        }
        player.Wait(3);
        // The second answer counts, even if it names another cover than the first.
        return Why();

        // An object that was eaten, put away or destroyed has no fault, also when that happens
        // during the wait.
        string? Why() => thing.Exists() && thing.Object.IsActive ? why(player, thing) : null;
    }

    private static string? WhyCovered(DraggableObject thing) =>
        CoverOf(thing) is { } cover ? $"{thing.Object.Path} at {thing.Position:0} is behind {cover.Object.Path}" : null;

    private static string? WhyHidden(Player player, DraggableObject thing)
    {
        var screen = GameManager.GetPlayScreen()!;
        screen.UnlockScreen();
        screen.MoveCameraTo(thing.Position.X);
        // The picture has to be drawn from the new camera position before IsVisible reads it.
        player.Frames(1);
        // A cover is reported first. Visibility is only tested in Normal mode.
        return WhyCovered(thing)
            ?? (thing.DraggableMode == DraggableMode.Normal && !IsVisible(player, thing) ? $"{thing.Object.Path} at {thing.Position:0} isn't seen" : null);
    }

    /// <summary>Whether hiding it would change the picture.</summary>
    private static bool IsVisible(Player player, DraggableObject thing)
    {
        var (min, max) = thing.UiItem.area.Bounds;
        // Centres of a 12 by 12 grid over the item's box. For example, i = 14 is column 2, row 1,
        // so 2.5/12 of the width and 1.5/12 of the height.
        Vector2[] places = [.. Enumerable.Range(0, 144).Select(i => player.Stage.Camera!.ToView(min + (max - min) * new Vector2(i % 12 + 0.5f, i / 12 + 0.5f) / 12))];
        // Read first, as the drawing below goes into the same picture.
        var before = SoftwareRenderer.ColorsAt(player.Picture, places);
        var drawings = thing.Object.FindAll<Sprite>();
        // Sprites that were hidden already leave the list, or the last loop would show them.
        drawings.RemoveAll(static drawing => drawing.hidden);
        drawings.ForEach(static drawing => drawing.hidden = true);
        // Draws directly instead of running frames, so that other movement does not change the
        // colours.
        player.Stage.Drawing.Draw(player.Picture);
        drawings.ForEach(static drawing => drawing.hidden = false);
        // One changed sample out of 144 is enough to count as visible.
        return !before.SequenceEqual(SoftwareRenderer.ColorsAt(player.Picture, places));
    }

    /// <summary>What covers the item completely; null if a finger can touch it, or drag its cover away.</summary>
    private static TouchItem? CoverOf(DraggableObject thing)
    {
        var (min, max) = thing.UiItem.area.Bounds;
        TouchItem? cover = null;
        for (int i = 0; i < 25; i++)
        {
            // Samples lie at 10, 30, 50, 70 and 90 percent of each side. For example, i = 7 gives
            // 50 percent across and 30 percent up.
            var place = Vector2.Lerp(min, max, 0.1f) + (max - min) * new Vector2(i % 5, i / 5) * 0.2f;
            cover = TouchFinder.FrontMost(thing.Stage, place, InRoom);
            // One free point is enough, so the search ends at the first.
            if (cover == thing.UiItem || cover?.Object.Get<DragItem>() is not null)
            {
                return null;
            }
        }
        return cover;
    }
}
