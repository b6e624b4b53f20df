/*
 * Covers the dock at the lower edge of the play screen: taking characters and items out of their
 * boxes, putting them back, locked boxes, and what survives when the game is reopened. The
 * constructor opens the kitchen with the dock showing, and a test that calls Open again gets a new
 * game on the same `save`. Dock, Here and First look up the current game each time, while objects
 * kept in variables belong to the game in which they were found. Most tests drag by finger and
 * then ask IsInBox or Here.ChildObjects where the thing has ended up.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Taking characters and items out of the dock, and putting them back.</summary>
public class DockTests
{
    /// <summary>
    /// A point in the view that lies over the row of boxes, so that a drop here puts a character
    /// into the dock.
    /// </summary>
    private static readonly Vector2 Strip = new(-100, -240);

    /// <summary>
    /// Outlives the single game: each Open hands it to a new stage, which then finds what the last
    /// one stored.
    /// </summary>
    private readonly Preferences save = new();
    private Player player;

    public DockTests() => player = Open();

    private static Area Here => World.CurrentArea!;

    private static DockPanel Dock => GameManager.GetPlayScreen()!.dockPanel!;

    /// <summary>
    /// Whoever is in the first box at the moment. After a character is taken out this is someone
    /// else, so tests keep the first result in a variable.
    /// </summary>
    private static Human First => Dock.ChildHumanBoxes.First().CollectHuman!;

    private Player Open()
    {
        // Replaces the field, so fingers, stage and sounds are those of the new game from here on.
        player = new Player(GameStage.Open(), save);
        player.Start("Kitchen");
        player.Wait(0.5);
        player.Finger.Tap("openMenuButton");
        player.Wait(1.2);
        return player;
    }

    private float XInView(DraggableObject thing) => player.Stage.Camera!.ToView(new(thing.Position.X, thing.Position.Y)).X;

    /// <summary>
    /// Being somewhere below a box isn't enough; the box must also name this character as its own.
    /// Something carried by a boxed character therefore doesn't count.
    /// </summary>
    private static bool IsInBox(DraggableObject character) => character.Object.GetInParents<DockPanel_Box>() is { } box && box.Collected == character;

    /// <summary>All characters on the stage that are in a catalogue, sorted by name.</summary>
    private List<DraggableObject> AllCharacters()
    {
        // Characters live either below the world or in the dock, so both are searched.
        List<DraggableObject> all = [.. player.Object("world").FindAll<DraggableObject>(), .. Dock.Object.FindAll<DraggableObject>()];
        all.RemoveAll(thing => thing.Target is null or { Kind: CatalogueKind.Item });
        // Leaves out the models shown in dialogs and the characters that belong to a quest, which
        // would count as duplicates.
        all.RemoveAll(thing => thing.Object.GetInParents<DisplayPoint>() is not null || thing.Object.GetInParents<QuestManager>() is not null);
        // Names come first, so that lists from two games can be compared; the id settles the order
        // of characters with the same name.
        return [.. all.OrderBy(character => character.Target!.Value.Name).ThenBy(character => character.Object.Id)];
    }

    [Fact]
    public void Items_placed_in_the_palace_are_unlocked_even_in_older_saved_games()
    {
        var guitar = CatalogueTarget.All(CatalogueKind.Item).First(static thing => thing.Name == "Guitar_01");
        // Makes the record look as if the guitar had never been found, then stores it by quitting.
        // The next start has to put it right.
        guitar.UnlockRecord!.IsUnlocked = guitar.Record.IsDiscovered = false;
        player.Stage.Quit();
        Open();
        Assert.True(guitar.UnlockRecord!.IsUnlocked && guitar.Record.IsDiscovered);
    }

    [Fact]
    public void Characters_that_an_update_has_made_free_are_in_the_dock()
    {
        var marigold = CatalogueTarget.All(CatalogueKind.Human).Single(static human => human.Name == "Marigold");
        marigold.UnlockRecord!.IsUnlocked = marigold.Record.IsDiscovered = false;
        // The row is noted and everything saved by direct calls here, so the locked state is
        // stored before the game is opened again.
        Dock.MemoHumanBoxes();
        GameData.SaveAll();
        Open();
        Assert.Contains(Dock.ChildHumanBoxes, box => box.CollectHuman!.Target == marigold && box.BoxMode == BoxMode.Normal);
    }

    [Fact]
    public void Won_characters_are_in_the_dock_after_an_upgrade_of_the_saved_game()
    {
        var finn = CatalogueTarget.All(CatalogueKind.Human).Single(static human => human.Name == "Finn");
        finn.UnlockRecord!.Unlock();
        player.Stage.Quit();
        // Set between quitting and opening, so that the next start finds version 0 beside the
        // records just stored.
        save.Set("DataVersion", 0f);
        Open();
        Assert.Contains(Dock.ChildHumanBoxes, box => box.CollectHuman!.Target == finn);
    }

    [Fact]
    public void Characters_that_start_in_the_dock_are_in_no_area()
    {
        foreach (var area in player.Get<World>("world").areas)
        {
            // Looks at those present from the start as well as at the current children of each
            // area.
            Assert.DoesNotContain(area!.Starters.Concat(area.ChildObjects), character => character.Target!.Value.Entry!.StartInDock);
        }
        foreach (var kind in new[] { CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit })
        {
            var targets = Enumerable.Range(0, CatalogueTarget.Records(kind).Count).Select(index => new CatalogueTarget(kind, index));
            // Catalogue entries without a template can't appear on the stage, so they aren't
            // expected.
            string[] expected = [.. targets.Where(target => target is { Entry.StartInDock: true, Template: not null }).Select(target => target.Name)];
            var inDock = AllCharacters().Where(character => character.Target!.Value.Kind == kind && IsInBox(character));
            // Both sides are sorted by name and keep repeated names, so a missing character fails
            // as well as a second copy.
            Assert.Equal(expected.Order(), inDock.Select(character => character.Target!.Value.Name));
        }
    }

    [Fact]
    public void A_dock_item_moves_under_the_finger()
    {
        player.Finger.Tap("itemDockUiItem");
        player.Wait(0.5);
        var brush = player.Get<Item>("dockPanel/PetBrush_01");
        player.Finger.Press(brush.Position + new Vector3(70, 80, 0));
        player.Finger.MoveTo((0, 60));
        // The brush was grabbed 70 to the right and 80 above its middle, yet it must end within 5
        // units of the finger: the distance of the grab isn't kept.
        Assert.InRange(Vector2.Distance(brush.Position.AsVector2(), player.Stage.Fingers.Present[0].WorldPosition), 0, 5);
        player.Finger.Lift();
    }

    [Fact]
    public void A_character_casts_a_shadow_only_after_being_lifted_out_of_the_dock()
    {
        var marigold = First;
        var shadow = marigold.Object.FindAll<CarriedShadow>().First().sprite;
        player.Finger.Press(marigold.Position);
        player.Wait(1);
        // Still in the box after a second's hold, she must have a fully transparent shadow.
        Assert.Equal(0, shadow.color.A);
        player.Finger.MoveTo((0, 60));
        Assert.InRange(shadow.color.A, 0.1f, 1);
        player.Finger.Lift();
    }

    [Fact]
    public void A_character_can_be_dragged_out_of_the_dock_and_back()
    {
        var marigold = First;
        int boxes = Dock.ChildHumanBoxes.Count();
        player.Finger.Drag(marigold.Position + new Vector3(65, 20, 0), (0, 60)); // grabbed beside her, as children do
        player.Wait(1);
        Assert.Equal((boxes - 1, DraggableMode.Normal), (Dock.ChildHumanBoxes.Count(), marigold.DraggableMode));
        Assert.Contains(marigold, Here.ChildObjects);
        // Outside the dock she has her full size; the absolute value allows for a mirrored figure.
        Assert.Equal(1, MathF.Abs(marigold.Object.Scale.X), 0.01f);

        player.Finger.Drag(marigold.Position, Strip);
        player.Wait(1);
        Assert.Equal(boxes, Dock.ChildHumanBoxes.Count());
        Assert.True(IsInBox(marigold));
        Assert.DoesNotContain(marigold, Here.ChildObjects);
        // She was dropped at -100, so her box must have been opened near that place and not at the
        // end of the row.
        Assert.InRange(XInView(marigold), -200, 0);
    }

    [Fact]
    public void A_character_can_be_flicked_out_of_the_dock()
    {
        var marigold = First;
        player.Finger.Press(marigold.Position);
        // A tenth of a second for the whole way, much quicker than a drag, must still count as
        // taking her out.
        player.Finger.MoveTo((0, 60), 0.1);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Contains(marigold, Here.ChildObjects);
    }

    [Fact]
    public void The_row_stops_when_a_character_is_swept_out_of_it()
    {
        var kim = Dock.ChildHumanBoxes.ElementAt(1).CollectHuman!;
        player.Finger.Press(kim.Position);
        // The way leads far to the left as well as up, so the row may scroll at first. Once kim is
        // out, it must not glide on.
        player.Finger.MoveTo((-600, 100), 0.3);
        Assert.False(IsInBox(kim));
        float scrolled = Dock.HumanDockScrollArea.Value;
        player.Wait(1);
        Assert.Equal(scrolled, Dock.HumanDockScrollArea.Value, 0.001f);
    }

    /// <summary>
    /// A quick flick and a slow drag, both of which must move the row and not take the character
    /// out.
    /// </summary>
    [Theory]
    [InlineData(0.2)]
    [InlineData(1.5)]
    public void Dragging_a_character_along_the_row_scrolls_it(double seconds)
    {
        var room = player.Stage.Camera!.Position;
        var kim = Dock.ChildHumanBoxes.ElementAt(1).CollectHuman!;
        player.PlayedSounds.Clear();
        float before = XInView(kim);
        player.Finger.Press(kim.Position);
        // The height of -200 keeps the finger over the row during the whole move.
        player.Finger.MoveTo((before - 300, -200), seconds);
        player.Wait(0.3);
        player.Finger.Lift();
        player.Wait(1.5);
        Assert.True(IsInBox(kim));
        // The finger goes 300 to the left and the character must follow for at least 250; the wide
        // lower limit leaves room for the row to glide on after a flick.
        Assert.InRange(XInView(kim), -2000, before - 250);
        Assert.DoesNotContain("giggle", player.PlayedSounds); // a tap would play it
        // The gesture belongs to the dock alone, so the view of the room must not move with it.
        Assert.Equal(room, player.Stage.Camera.Position);
    }

    [Theory]
    [InlineData("Marigold", 0, false)]
    [InlineData("Marigold", -100, true)]
    [InlineData("Apple", -60, true)]
    [InlineData("Apple", 0, false)]
    public void Only_what_is_dropped_over_the_dock_is_put_into_it(string name, float y, bool isStored)
    {
        Dock.SwitchTab(name == "Apple" ? DockPanel.DockTab.Food : DockPanel.DockTab.Human);
        var thing = name == "Apple" ? (DraggableObject)Dock.ChildFoodBoxes.First().CollectFood! : First;
        // First taken well clear of the dock, so that the second drop alone decides the result.
        player.Finger.Drag(thing.Position, (330, 60));
        player.Wait(1);
        Assert.False(IsInBox(thing));
        player.Finger.Drag(thing.Position, (-56, y));
        player.Wait(1.5);
        Assert.Equal(isStored, IsInBox(thing));
    }

    [Fact]
    public void An_item_dropped_onto_the_tabs_does_not_go_to_a_person_behind_them()
    {
        Dock.SwitchTab(DockPanel.DockTab.Food);
        var apple = Dock.ChildFoodBoxes.First().CollectFood!;
        player.Finger.Drag(apple.Position, (330, 60));
        // Placed at the same distance from the camera as the drop below, -190, so that she stands
        // right behind the tabs where the apple lands.
        player.Put<Human>("Rosa", player.Stage.Camera!.Position.X - 190, -345);
        player.Finger.Drag(apple.Position, (-190, -70));
        player.Wait(1.5);
        Assert.True(IsInBox(apple));
    }

    [Fact]
    public void Stored_characters_keep_carried_food_but_special_items_return_to_their_row()
    {
        var marigold = First;
        var bear = Dock.ChildItemBoxes.First().CollectItem!;
        var apple = Dock.ChildFoodBoxes.First().CollectFood!;
        // All three leave their boxes first, so that the hands take things that no box still
        // claims.
        Dock.Remove(marigold, playAnimate: false);
        Dock.Remove(bear, playAnimate: false);
        Dock.Remove(apple, playAnimate: false);
        marigold.LeftHand!.Take(bear, playAnimate: false);
        marigold.RightHand!.Take(apple, playAnimate: false);
        Dock.AddAtIndex(marigold, 0, cacheMode: false, playAnimate: true);
        player.Wait(1.5);
        // The bear leaves the hand for its own box, while the apple stays in the other hand.
        Assert.Equal((null, apple), (marigold.LeftHand.Thing, marigold.RightHand.Thing));
        Assert.True(IsInBox(marigold) && IsInBox(bear));
        // In the dock even carried food can't be pulled out of a hand.
        player.Finger.Drag(apple.Position, (200, 60));
        Assert.Equal(apple, marigold.RightHand.Thing);
    }

    [Fact]
    public void A_rider_stays_on_a_stored_horse()
    {
        Dock.SwitchTab(DockPanel.DockTab.Animal);
        var horse = player.Put<Animal>("BrownHorse_Junior", 1000, -150);
        var frog = player.Put<Animal>("Frog_01", 700, -150);
        horse.Object.FindAll<SitSpot>()[0].AddChild(frog, playAnimate: false);
        Dock.AddAtIndex(horse, 0, cacheMode: false, playAnimate: true);
        player.Wait(1.5);
        player.Finger.Drag(frog.Position, (200, 60));
        // The frog must still belong to the horse after an attempt to drag it off.
        Assert.True(frog.Object.IsBelow(horse.Object));
    }

    [Fact]
    public void Characters_dropped_on_the_wrong_tab_fly_to_theirs()
    {
        var marigold = First;
        player.Finger.Drag(marigold.Position, (0, 60));
        player.Wait(1);
        player.Finger.Tap("animalDockUiItem");
        Assert.Equal(DockPanel.DockTab.Animal, Dock.CurrentTab);
        player.Finger.Drag(marigold.Position, Strip);
        // Checked in the middle of the flight: at 0.3 seconds she has no box yet, and a second
        // later the tab has changed and she is in hers.
        player.Wait(0.3);
        Assert.False(IsInBox(marigold));
        player.Wait(1);
        Assert.Equal(DockPanel.DockTab.Human, Dock.CurrentTab);
        Assert.True(IsInBox(marigold));
        Assert.True(marigold.Object.IsActive);
    }

    [Fact]
    public void A_character_held_while_the_dock_closes_stays_in_the_room()
    {
        var marigold = First;
        player.Finger.Drag(marigold.Position, (0, 60));
        player.Wait(1);
        player.Finger.Hold(marigold.Position);
        player.Finger.MoveTo(Strip);
        // A second finger closes the dock while the first still holds her over the row. At the
        // lift there is no dock left to drop her into, so she must remain in the room.
        player.SecondFinger.Tap("closeMenuButton");
        player.Wait(1.5);
        player.Finger.Lift();
        player.Wait(1);
        Assert.Contains(marigold, Here.ChildObjects);
        Assert.Equal(DraggableMode.Normal, marigold.DraggableMode);
    }

    [Fact]
    public void A_character_held_during_a_tab_change_returns_to_their_box()
    {
        var marigold = First;
        player.Finger.Hold(marigold.Position);
        // Stays within the row, so that she is still in the dock when the tab changes under the
        // finger.
        player.Finger.MoveTo((-560, -220), 0.1);
        player.SecondFinger.Tap("animalDockUiItem");
        // Her tab is hidden by now, so this move out of the dock must not put her into the room.
        player.Finger.MoveTo((0, 60));
        player.Finger.Lift();
        player.SecondFinger.Tap("humanDockUiItem");
        player.Wait(1.5);
        Assert.True(IsInBox(marigold));
        // She must stand exactly at the origin of her box and not where the finger had carried
        // her.
        Assert.Equal(Vector3.Zero, marigold.LocalPosition);
        // The interrupted gesture must leave nothing locked behind: the same drag now takes her
        // out.
        player.Finger.Drag(marigold.Position, (0, 60));
        Assert.Contains(marigold, Here.ChildObjects);
    }

    [Fact]
    public void The_order_of_the_dock_survives_reopening_the_game()
    {
        var kim = Dock.ChildHumanBoxes.ElementAt(1).CollectHuman!;
        player.Finger.Drag(kim.Position, (0, 60));
        // Dropped at the far left of the row, kim becomes the first. That moves Marigold to the
        // second box, from which she is taken out next.
        player.Finger.Drag(kim.Position, (-620, -240));
        player.Wait(1);
        player.Finger.Drag(Dock.ChildHumanBoxes.ElementAt(1).CollectHuman!.Position, (200, 60));
        player.Wait(1);
        string[] names = [.. AllCharacters().Select(character => character.Target!.Value.Name)];
        player.Stage.Quit();

        Open();
        // The characters of the new game are new objects, so kim is recognised by the catalogue
        // target.
        Assert.Equal(kim.Target, First.Target);
        Assert.Single(Here.ChildObjects, character => character.Target!.Value.Name == "Marigold");
        Assert.Equal(names, AllCharacters().Select(character => character.Target!.Value.Name));
    }

    [Theory]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(7)]
    public void Random_play_neither_loses_nor_duplicates_characters(int seed)
    {
        var before = AllCharacters();
        var child = new RandomFingers(player, seed);
        AreaId[] ways = [AreaId.Garden, AreaId.Kitchen, AreaId.RoyalHall, AreaId.Garden];
        // Four rounds of 8 seconds with the dock open and 2 seconds after each change of area, 40
        // seconds of play in all.
        foreach (var area in ways)
        {
            GameManager.GetPlayScreen()!.SwitchUiMode(UiMode.Menu, playAnimate: true);
            child.Play(8);
            GameManager.SwitchArea(area, 0.3f, showAds: false);
            child.Play(2);
        }
        // The fingers are lifted before the check, since a character that is still held is neither
        // in a box nor at rest.
        child.LetGo();
        GameManager.SwitchScreen(ScreenType.Play, showAds: false); // the home screen may be open
        player.Wait(3);
        var after = AllCharacters(); // may include newly hatched animals
        // Compares the objects themselves, so each character from before must still exist,
        // wherever it is now.
        Assert.Empty(before.Except(after).Select(character => character.Target!.Value.Name));
        // New characters are allowed, as long as none has the target of a character that was there
        // before.
        Assert.DoesNotContain(after.Except(before), newcomer => before.Exists(character => character.Target == newcomer.Target));
        foreach (var character in Here.ChildObjects)
        {
            Assert.True(character.Object.IsActive && character.DraggableMode != DraggableMode.Lock, $"{character} can't be touched");
        }
        foreach (var box in Dock.ChildHumanBoxes.Cast<DockPanel_Box>().Concat(Dock.ChildAnimalBoxes))
        {
            // A box must hold the character it names; otherwise the dock would show an empty
            // place.
            Assert.True(IsInBox(box.Collected!), $"{box.Collected} isn't in its box");
        }
    }

    [Fact]
    public void A_used_up_special_item_returns_to_the_dock()
    {
        var bear = Dock.ChildItemBoxes.First().CollectItem!;
        bear.Remove();
        // The bear must not be back at once, but only after about a second.
        Assert.NotEqual(bear, Dock.ChildItemBoxes.First().CollectItem);
        player.Wait(1.1);
        Assert.Equal(bear, Dock.ChildItemBoxes.First().CollectItem);
        Assert.True(World.IsAuthentication(bear));
    }

    [Fact]
    public void A_tap_on_a_locked_character_offers_them_and_a_purchase_releases_them()
    {
        // Gives the player stars to pay with, as the purchase below depends on them.
        GameData.Player.Money[(int)Currency.Star] = 999;
        // A locked character that isn't secret, so that the tap leads to an offer.
        var box = Dock.ChildHumanBoxes.First(box => box is { BoxMode: BoxMode.Shop, CollectHuman.Target.Entry.IsSecret: false });
        player.Finger.Tap(box.Position);
        player.Wait(0.5);
        player.Finger.Tap("shopDialog/buyUiItem");
        player.Until(() => GameManager.GetPlayScreen()!.discoveriesDialog!.IsDisplaying);
        player.Wait(0.5);
        // The announcement covers the screen and has to be closed before the released character
        // can be dragged.
        player.Finger.Tap("discoveriesDialog/closeUiItem");
        player.Wait(3);
        Assert.Equal(BoxMode.Normal, box.BoxMode);
        var released = box.CollectHuman!;
        player.Finger.Drag(released.Position, (0, 60));
        Assert.Contains(released, Here.ChildObjects);
    }

    [Fact]
    public void Locked_characters_stay_in_their_boxes()
    {
        var box = Dock.ChildHumanBoxes.First(box => box.BoxMode == BoxMode.Shop);
        var duchess = box.CollectHuman!;
        // The same drag is tried before and after the unlocking, so that the lock alone makes the
        // difference.
        player.Finger.Drag(duchess.Position, (0, 60));
        Assert.True(IsInBox(duchess));
        duchess.Target!.Value.UnlockRecord!.IsUnlocked = true;
        // The event makes the dock look at the records again; the box must be Normal right
        // afterwards, without any wait.
        GameManager.TriggerEvent(GameEvent.UpdateIap);
        Assert.Equal(BoxMode.Normal, box.BoxMode);
        player.Finger.Drag(duchess.Position, (0, 60));
        Assert.Contains(duchess, Here.ChildObjects);
    }
}
