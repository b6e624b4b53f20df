/*
 * Goes through the item templates of the game and checks that each item can be seen, picked up,
 * held and heard as it should. The tests that visit all templates put copies into an empty room,
 * collect what is wrong in a list and assert at the end that it is empty, so that one run names
 * all faults. Each copy must be destroyed before the next one comes, as Put places them all at the
 * same point. The remaining tests start a furnished scene instead and try how items fall, lie and
 * land there.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Checks that hold for every item of the content.</summary>
public class AllItemsTests
{
    /// <summary>
    /// The low depth of -300 puts a copy in front of whatever has a greater depth, so that the
    /// finger reaches it first.
    /// </summary>
    private static readonly Vector3 Free = new(940, -250, -300);

    private readonly Player player = EmptyRoom.Open(seed: 3);

    /// <summary>
    /// The templates are looked up anew each time this is enumerated. They are shared, so tests
    /// change only copies of them.
    /// </summary>
    private static IEnumerable<SceneObject> Templates => GameTemplates.All.Names.Select(name => GameTemplates.All.Find(name)!);

    /// <summary>All items, but only one of each kind of clothes, as these are alike.</summary>
    private static IEnumerable<SceneObject> Things => Templates.Where(template =>
        template.Get<Item>() is not null and not Item_Human_Costume { data.templateId: > 1 } && template.Name != "Item");

    [Fact]
    public void Every_item_stands_on_the_floor_and_can_be_picked_up()
    {
        var faults = new List<string>();
        foreach (var template in Things)
        {
            var thing = Put(template);
            var item = thing.Get<Item>()!;
            item.Content.ForEach(inside => inside.Object.Destroy()); // they would be picked up first
            // Three heights must agree within 0.5: the foot the item reckons with, the lower edge
            // of its picture and its shadow.
            float foot = item.GetBasePosition().Y;
            var drawn = DrawnBox(item);
            float drawnFoot = drawn.Min.Y;
            if (MathF.Abs(foot - drawnFoot) > 0.5f || MathF.Abs(item.shadow!.Object.Position.Y - foot) > 0.5f)
            {
                faults.Add($"{thing.Name} floats: it stands at {foot} and is drawn at {drawnFoot}");
            }
            // The finger works in screen coordinates, while the drawn box is in those of the room,
            // hence ToView.
            player.Finger.Hold(player.Stage.Camera!.ToView(drawn.Center));
            if (!item.IsDragging)
            {
                faults.Add($"{thing.Name} can't be picked up");
            }
            player.Finger.Lift();
            thing.Destroy();
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Hands_touch_items_they_hold()
    {
        var rosa = player.Put<Human>("Rosa", 960, -250);
        var faults = new List<string>();
        foreach (var template in Things.Where(template => template.Get<Item>() is { allowHold: true } and not Item_Human_Costume))
        {
            foreach (var hand in new[] { rosa.LeftHand!, rosa.RightHand! })
            {
                var item = Put(template).Get<Item>()!;
                hand.Take(item, playAnimate: false);
                // Takes points of the room into the coordinates of the parent of the carry motion.
                // Palm and picture are compared there, so turning or scaling the hand makes no
                // difference.
                Matrix3x2.Invert(item.carryMotion!.Object.Parent!.ToWorld, out var toThing); // unaffected by the animation that still runs
                var palm = Vector2.Transform(new(hand.Point.Position.X, hand.Point.Position.Y), toThing);
                var drawing = item.sprite.Object;
                // The centre of the bounds is measured from the picture's own origin. With a local
                // position of (10, 0), a centre of (0, 40) and a scale of 0.5 the middle is (10,
                // 20).
                var middle = new Vector2(drawing.LocalPosition.X, drawing.LocalPosition.Y) + item.sprite.picture!.Bounds.Center * drawing.LocalScale;
                // The palm may be anywhere on the box of the picture, which is made 12 larger to
                // allow for a narrow miss.
                if (!Box.Around(middle, item.sprite.picture.Bounds.Size * drawing.LocalScale + new Vector2(12)).Contains(palm))
                {
                    faults.Add($"{template.Name} is held {palm - middle} beside its middle");
                }
                item.Object.Destroy();
            }
        }
        Assert.Empty(faults);
    }

    [Fact]
    public void Every_item_has_a_sound_besides_its_touch_sound()
    {
        var silent = new List<string>();
        foreach (var template in Things.Where(template => template.Get<Item>()!.data.templateId > 0))
        {
            var thing = Put(template);
            // Cleared after the copy is in the room, so that only sounds from the tap on count.
            player.PlayedSounds.Clear();
            player.Finger.Tap(thing.Position);
            player.Wait(0.25); // a can tips up before it pours
            // This is also true for an empty list, so an item that makes no sound at all is
            // reported too.
            if (player.PlayedSounds.TrueForAll(sound => sound.StartsWith("touch-")))
            {
                silent.Add(thing.Name);
            }
            // A tap may leave other things in the room, so everything loose is removed and not
            // just the item. ToArray keeps the loop apart from the list of children, which shrinks
            // as they are destroyed.
            Array.ForEach(World.CurrentArea!.DraggableObjectParent.Children.ToArray(), left => left.Destroy());
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void State_pictures_exist_and_are_only_shown_in_their_state()
    {
        var missing = from template in Things
                      let item = template.Get<Item>()!
                      from image in item.images.All.OfType<Texture2dString>()
                      where item.sprite.picture?.FindSibling(image.Name) is null
                      select $"{template.Name} has no {image.Name}";
        // An item that names state pictures but has no picture of its own is listed here as well,
        // since the search for a sibling then yields null.
        Assert.Empty(missing);

        var reader = player.Put<Human>("Felix", 960, -250);
        var book = player.Put<Item>("Book_01", 1300, -250);
        reader.RightHand!.Take(book, playAnimate: false);
        Assert.Equal("Book_01_Open", book.sprite.PictureName);
        // Dragging the book takes it out of the hand, which must close it again.
        player.Finger.Drag(book.Position, book.Position + new Vector3(300, 0, 0));
        Assert.Equal("Book_01", book.sprite.PictureName);
    }

    [Fact]
    public void All_tap_actions_are_used_and_can_be_repeated()
    {
        // Leaves out the world itself, as there can only be one.
        var answering = Templates.Where(thing =>
            (thing.GetInChildren<ObjectPlugin_OnClick>() is not null || thing.Get<Item_Toy>() is not null) && thing.GetInChildren<World>() is null);
        // None is there from the start, as no template has to use it.
        var used = new HashSet<ActionType> { ActionType.None };
        foreach (var templates in answering.Chunk(30))
        {
            // ToArray is needed: the query is read several times below, and each reading would put
            // new copies into the room.
            var things = templates.Select(Put).ToArray();
            var plugins = things.SelectMany(thing => thing.FindAll<ObjectPlugin_OnClick>()).ToList();
            var toys = things.Select(thing => thing.Get<Item_Toy>()).OfType<Item_Toy>().ToList();
            used.UnionWith(plugins.SelectMany(plugin => plugin.actions).Select(action => action.type));
            used.UnionWith(toys.SelectMany(toy => toy.toyEffectsData).SelectMany(effect => effect.actions).Select(action => action.type));
            // Three rounds show that an action still works after it has run. They are started
            // directly and not by a finger, so it doesn't matter that the copies cover each other.
            for (int tap = 0; tap < 3; tap++)
            {
                plugins.ForEach(plugin => plugin.PlayActions());
                toys.ForEach(toy => toy.Play());
                // Waits for the longest cooldown of the group, but at least 1 second: cooldowns of
                // 0.5 and 2 give 2.1. The appended 1 also keeps Max from failing when a group has
                // only toys.
                player.Wait(plugins.Select(plugin => plugin.clickCooldown).Append(1).Max() + 0.1);
            }
            Array.ForEach(things, thing => thing.Destroy());
        }
        // Fails for a new ActionType until some template uses it.
        Assert.Empty(Enum.GetValues<ActionType>().Except(used));
    }

    [Theory]
    [InlineData("Kitchen")]
    [InlineData("Garden")]
    public void Items_can_be_picked_up_wherever_they_fall(string scene)
    {
        player.Start(scene);
        player.Wait(0.2);
        var room = World.CurrentArea!;
        // Other loose items could be picked up in place of the apple, or hold it up.
        room.Object.FindAll<DraggableObject>().ForEach(other => other.Object.Destroy());
        room.Object.FindAll<CropSpot>().ForEach(soil => soil.RemoveCrop(playAnimate: false)); // flowers would be picked first
        var lost = new List<Vector3>();
        // The first height is far above the floor, so the apple falls and may land on furniture.
        // The others start it close to where it will lie.
        foreach (float foot in new float[] { 250, -200, -240, -300 })
        {
            for (float x = 90; x < room.AreaLength - 60; x += 75)
            {
                // The apple's position is 35 above the foot. A foot of -240 gives a height of -205
                // and a depth of -48.
                var apple = player.Stage.Copy(GameTemplates.All.Find("Apple")!, room.DraggableObjectParent, new(x, foot + 35, foot / 5), 0);
                player.Wait(foot > 0 ? 1.1 : 0.4); // furniture may push it aside
                // The camera has to move before ToView is called, as the point on the screen
                // depends on it. The apple's position is read only now because it may have fallen
                // or been pushed.
                GameManager.GetPlayScreen()!.MoveCameraTo(x);
                player.Finger.Hold(player.Stage.Camera!.ToView(new(apple.Position.X, apple.Position.Y)));
                if (!apple.Get<Item>()!.IsDragging)
                {
                    lost.Add(apple.Position);
                }
                player.Finger.Lift();
                apple.Destroy();
            }
        }
        Assert.Empty(lost);
    }

    [Theory]
    [InlineData("Kitchen")]
    [InlineData("Garden")]
    public void Furniture_along_the_wall_stands_no_lower_than_the_floor_line(string scene)
    {
        player.Start(scene);
        player.Wait(0.2);
        // Things along the wall are recognised by their depth alone, which must match that of the
        // wall line within 0.01.
        var alongTheWall = World.CurrentArea!.EnvironmentParent.Children
            .Where(thing => MathF.Abs(thing.Position.Z - Floor.DepthAt(Floor.Wall)) < 0.01f)
            .ToArray();
        // Without this the test would pass unnoticed if no furniture had that depth any more.
        Assert.NotEmpty(alongTheWall);

        // Otherwise dropped items would seem to hang in front of it.
        var tooLow = alongTheWall.Where(thing => thing.Position.Y < Floor.FindTopHeight(player.Stage, thing.Position.X) - 15);
        // A thing may be up to 15 below the top of the floor. Where no top is found the comparison
        // with null is false, so the thing isn't reported.
        Assert.Empty(tooLow.Select(thing => $"{thing.Name} stands at {thing.Position.Y}"));
    }

    [Fact]
    public void An_item_on_furniture_stays_when_tapped()
    {
        player.Start("Kitchen");
        player.Wait(0.2);
        var teddy = player.Get<Item>("teddy");
        var before = teddy.Position;
        player.Finger.Tap("teddy");
        player.Wait(1.2);
        // The comparison is exact: the item may not even shift a little while it reacts.
        Assert.Equal(before, teddy.Position);
        Assert.Contains("giggle", player.PlayedSounds); // but it still reacts
        player.Finger.Drag("teddy", (-300, -200));
        player.Wait(1);
        Assert.Equal(DraggableMode.Normal, teddy.DraggableMode);
        Assert.True(teddy.GetBasePosition().Y < Floor.Line);
    }

    [Theory]
    [InlineData("juice")]
    [InlineData("teddy")]
    public void An_item_snatched_off_furniture_lands_on_the_floor(string name)
    {
        // The finger rests for 0 to 8 frames before the quick move, as the outcome could depend on
        // when the drag begins. Each round starts the scene afresh.
        for (int still = 0; still < 9; still++)
        {
            player.Start("Kitchen");
            player.Wait(0.2);
            var thing = player.Get<Item>(name);
            player.Finger.Press(name);
            player.Frames(still);
            player.Finger.MoveTo((-635, 200), 0.14);
            player.Finger.Lift();
            player.Wait(2);
            // The foot must be on the floor, with 4 to spare at the top, and the depth must be the
            // one that belongs to that height.
            Assert.InRange(thing.GetBasePosition().Y, Floor.BottomLine, Floor.FindTopHeight(player.Stage, thing.Position.X)!.Value + 4);
            Assert.Equal(Floor.DepthAt(thing.GetBasePosition().Y), thing.Position.Z, 0.1f);
        }
    }

    /// <summary>
    /// Two frames pass before the copy is returned. The caller has to destroy it.
    /// </summary>
    private SceneObject Put(SceneObject template)
    {
        var thing = player.Stage.Copy(template, World.CurrentArea!.DraggableObjectParent, Free, 0);
        player.Frames(2);
        return thing;
    }

    /// <summary>The bounds of what is drawn. Clothes consist of several pictures.</summary>
    private static Box DrawnBox(Item item)
    {
        // Clothes have no picture of their own, so the sprites of their children are taken. The
        // result spans them all: boxes from (0, 0) to (10, 10) and from (-5, 5) to (5, 20) give
        // (-5, 0) to (10, 20). An item with neither a picture nor children makes Aggregate throw.
        var parts = item.sprite.picture is null ? item.sprite.Object.Children.Select(part => part.Get<Sprite>()!) : [item.sprite];
        var boxes = parts.Select(part => part.BoundsInRoom()).ToList();
        return new(boxes.Select(box => box.Min).Aggregate(Vector2.Min), boxes.Select(box => box.Max).Aggregate(Vector2.Max));
    }
}
