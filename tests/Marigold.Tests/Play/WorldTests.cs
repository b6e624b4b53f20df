/*
 * Checks that characters and items are where they belong after the player changes areas or reopens
 * the game. Go switches areas within a running game. Open starts a new stage on the same
 * Preferences, so what one stage has saved, the next one loads; tests save by Quit, or by SaveAll,
 * before they reopen. Scene objects found earlier belong to the old stage, which is why characters
 * are looked up again by name with GetCharacter. The player field refers to the newest stage.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Where characters are after changing areas and after reopening the game.</summary>
public class WorldTests
{
    private readonly Preferences save = new();
    private Player player;

    /// <summary>
    /// Open sets the field itself; assigning the result again lets the compiler see that it isn't
    /// null.
    /// </summary>
    public WorldTests() => player = Open();

    private static Area Here => World.CurrentArea!;

    private static DockPanel Dock => GameManager.GetPlayScreen()!.dockPanel!;

    /// <summary>
    /// Replaces the current player but keeps the save. The wait lets the characters settle before a
    /// test looks at them.
    /// </summary>
    private Player Open(string scene = "Kitchen")
    {
        player = new Player(GameStage.Open(), save);
        player.Start(scene);
        player.Wait(1.2);
        return player;
    }

    private void Go(AreaId area)
    {
        GameManager.SwitchArea(area, 0.3f, showAds: false);
        player.Wait(1.1);
        // A switch that failed is reported here, not as a missing character later on.
        Assert.True(Here.Object.IsActive && Here.AreaId == area);
    }

    /// <summary>
    /// Looks in the current area alone: someone in the dock or in another area gives null.
    /// </summary>
    private static DraggableObject? Find(string name) => Here.ChildObjects.FirstOrDefault(child => child.Target!.Value.Name == name);

    /// <summary>
    /// Throws if the character isn't here, so a bare call serves as an assertion, too.
    /// </summary>
    private static DraggableObject GetCharacter(string name) => Find(name) ?? throw new KeyNotFoundException($"{name} isn't here, but {string.Join(", ", Here.ChildObjects)}");

    /// <summary>
    /// The first spot of this type in the area. Where a certain one of several matters, tests get
    /// it by name instead.
    /// </summary>
    private static T Spot<T>() where T : HoldingSpot => Here.Object.GetInChildren<T>()!;

    [Fact]
    public void Characters_stay_in_place_while_the_player_is_away()
    {
        var rosa = GetCharacter("Rosa");
        var seat = Spot<SitSpot>();
        seat.AddChild(rosa, playAnimate: false);
        Assert.Equal(seat, rosa.Holder);
        Go(AreaId.Garden);
        // She is switched off with her area, but neither destroyed nor taken from her seat: the
        // same object is checked again below.
        Assert.False(rosa.Object.IsActive);
        var otto = GetCharacter("Otto");
        otto.Position = otto.Position with { X = 1500 };

        Go(AreaId.Kitchen);
        Assert.Equal(seat, rosa.Holder);
        Assert.True(rosa.Object.IsActive);
        Go(AreaId.Garden);
        Assert.Equal(1500, GetCharacter("Otto").Position.X, 1f);
    }

    [Fact]
    public void A_wish_for_bed_is_fulfilled_even_if_the_player_leaves_at_once()
    {
        var bed = player.Furnish("PeaBed", 1500, -182).GetInChildren<SleepSpot>()!;
        var rosa = (Resident)GetCharacter("Rosa");
        rosa.Mind.SetWant(Want.Bed);
        // Leaving follows at once, with the animation hardly begun. The wish must be fulfilled all
        // the same, and she must keep the bed.
        bed.AddChild(rosa, playAnimate: true);
        Go(AreaId.Garden);
        Go(AreaId.Kitchen);
        Assert.Equal((bed, Want.None), (rosa.Holder, rosa.Mind.CurrentWant));
    }

    /// <summary>A meal takes longer than a look through the door.</summary>
    [Fact]
    public void A_guest_who_is_eating_keeps_their_seat_while_the_player_is_away()
    {
        var rosa = (Human)GetCharacter("Rosa");
        var seat = Spot<SitSpot>();
        seat.AddChild(rosa, playAnimate: false);
        rosa.Care.Eat(player.Get<Item_Food>("apple"));
        Go(AreaId.Garden);
        Go(AreaId.Kitchen);
        Assert.Equal(seat, rosa.Holder);
    }

    [Fact]
    public void Animals_side_by_side_keep_their_order_while_the_player_is_away()
    {
        Open("SkyLand");
        var nest = player.Get<IdleSpot>("brood");
        // Copied into a list first, as the loop takes the animals out of the dock while it runs.
        var animals = Dock.ChildAnimalBoxes.Take(2).Select(box => box.CollectAnimal!).ToList();
        // The first to arrive goes to the right (+40) and the second to the left (-60), so the
        // order of arrival is the reverse of the order from left to right.
        foreach (var (animal, x) in animals.Zip([40, -60]))
        {
            Dock.Remove(animal, playAnimate: false);
            animal.Position = nest.Position + new Vector3(x, 60, 0);
            nest.AddChild(animal, playAnimate: false);
        }
        float[] before = [.. animals.Select(animal => animal.Position.X)];
        Assert.True(before[0] > before[1]);

        Go(AreaId.Kitchen);
        Go(AreaId.SkyLand);
        Assert.Equal(before, animals.Select(animal => animal.Position.X));
    }

    [Fact]
    public void Characters_in_an_area_that_gets_locked_wait_there()
    {
        var rosa = GetCharacter("Rosa");
        var sky = GameData.World.Areas[(int)AreaId.SkyLand];
        // A time that lies ahead keeps the area open for a visit. Setting it to default further
        // down locks the area while Rosa is in it.
        sky.LockTime = GameData.Clock.Now.AddHours(1);
        Go(AreaId.SkyLand);
        // Rosa belongs to the kitchen; taking her out through the dock brings her into the current
        // area.
        Dock.Remove(rosa, playAnimate: false);
        sky.LockTime = default;
        Go(AreaId.Kitchen);
        // Locking the area must not send her back to the dock, neither now nor after reopening.
        Assert.False(Dock.IsInParent(rosa.Object));
        player.Stage.Quit();

        Open();
        Assert.DoesNotContain(Dock.ChildHumanBoxes, box => box.CollectHuman!.data.name == "Rosa");
        GameData.World.Areas[(int)AreaId.SkyLand].LockTime = GameData.Clock.Now.AddHours(1);
        Go(AreaId.SkyLand);
        Assert.Contains(GetCharacter("Rosa"), Here.ChildObjects);
    }

    [Fact]
    public void Characters_are_in_the_same_places_after_reopening_the_game()
    {
        Spot<SitSpot>().AddChild(GetCharacter("Rosa"), playAnimate: false);
        Go(AreaId.Garden);
        player.Wait(0.5);
        var otto = GetCharacter("Otto");
        player.Stage.Quit();

        Open();
        var rosa = GetCharacter("Rosa");
        Assert.Equal(Spot<SitSpot>(), rosa.Holder);
        // Guards against a second Rosa, such as one restored from the save next to one placed as a
        // resident.
        Assert.Single(CopiesOf("Rosa"));
        Go(AreaId.Garden);
        Assert.Equal(otto.Position.X, GetCharacter("Otto").Position.X, 1f);
        Assert.Single(CopiesOf("Otto"));
    }

    [Fact]
    public void A_character_on_a_cloud_is_still_there_next_time()
    {
        Open("SkyLand");
        var dragon = GetCharacter("CloudDragon_Baby");
        dragon.Position = new(820, 200, 0);
        player.Get<IdleSpot>("cloud").AddChild(dragon, playAnimate: false);
        // Read after the cloud has taken the dragon, since that may move it. The comparison below
        // is exact.
        var before = dragon.Position;
        player.Wait(0.2);
        player.Stage.Quit();

        Open("SkyLand");
        Assert.Equal((player.Get<IdleSpot>("cloud"), before), (GetCharacter("CloudDragon_Baby").Holder, GetCharacter("CloudDragon_Baby").Position));
    }

    [Fact]
    public void An_item_that_reappears_while_the_player_is_away_is_not_hidden()
    {
        var tomato = player.Get<Item>("tomato");
        // Rosa stands at the same X but 20 lower, which puts her in front of the tomato's place.
        GetCharacter("Rosa").AppearAt(tomato.GetBasePosition() - new Vector3(0, 20, 0));
        tomato.Remove();
        Go(AreaId.Garden);
        // Together with the switch this is over 7 seconds. A removed item is back by then, as the
        // test with the doll shows, so the tomato returns while nobody is looking.
        player.Wait(6);
        Go(AreaId.Kitchen);
        player.Wait(1);
        Assert.Same(tomato.UiItem, TouchFinder.FrontMost(player.Stage, tomato.Position.AsVector2()));
    }

    /// <summary>Items aren't saved: they lie at their first positions again.</summary>
    [Fact]
    public void No_item_is_hidden_behind_a_character_after_reopening_the_game()
    {
        Open("Garden");
        var shovel = player.Get<Item>("shovel");
        GetCharacter("Otto").AppearAt(shovel.GetBasePosition() - new Vector3(0, 20, 0));
        // Without the shovel, nothing makes Otto give way in this session. After reopening it lies
        // at its place again, right behind where he was saved.
        shovel.Object.Destroy();
        player.Wait(1);
        player.Stage.Quit();

        Open("Garden");
        shovel = player.Get<Item>("shovel");
        Assert.Same(shovel.UiItem, TouchFinder.FrontMost(player.Stage, shovel.Position.AsVector2()));
    }

    /// <summary>Of two characters on the same line, the newer one is in front. People are restored before animals.</summary>
    [Fact]
    public void No_person_is_hidden_behind_an_animal_after_reopening_the_game()
    {
        // The giraffe is placed and saved before Kim, so Kim is the newer one. Bring reopens the
        // game, hence the next statement already reads the new dock.
        Bring(Dock.ChildAnimalBoxes.Select(box => box.CollectAnimal!).Single(animal => animal.Target!.Value.Name == "Giraffe_01"));
        Bring(Dock.ChildHumanBoxes.Select(box => box.CollectHuman!).Single(human => human.data.name == "Kim"));
        var kim = GetCharacter("Kim");
        Assert.Same(kim.UiItem, TouchFinder.FrontMost(player.Stage, kim.Position.AsVector2()));

        void Bring(DraggableObject character)
        {
            // Neither needs to have been unlocked by playing.
            character.Target!.Value.UnlockRecord!.IsUnlocked = true;
            Dock.Remove(character, playAnimate: false);
            character.AppearAt(new(1900, Floor.BottomLine, 0));
            player.Wait(1);
            player.Stage.Quit();
            Open();
        }
    }

    /// <summary>The cloud also catches what appears above it, such as an animal who was held when the game was saved.</summary>
    [Fact]
    public void A_held_animal_takes_nobodys_place_after_reopening_the_game()
    {
        Open("SkyLand");
        var cloud = player.Get<IdleSpot>("cloud");
        // Two people, then two animals. The cast below and the range at the end rely on this
        // order.
        Character[] guests = [.. Dock.ChildHumanBoxes.Take(2).Select(box => box.CollectHuman!), .. Dock.ChildAnimalBoxes.Take(2).Select(box => box.CollectAnimal!)];
        foreach (var guest in guests)
        {
            Dock.Remove(guest, playAnimate: false);
            guest.Position = cloud.Position + new Vector3(0, 60, 0);
            cloud.AddChild(guest, playAnimate: false);
        }
        ((Human)guests[0]).RightHand!.Take(guests[3], playAnimate: false);
        player.Stage.Quit();

        Open("SkyLand");
        // The first three. The fourth was in a hand, not on the cloud, and may end up elsewhere.
        Assert.All(guests[..3], guest => Assert.Equal(player.Get<IdleSpot>("cloud"), GetCharacter(guest.Target!.Value.Name).Holder));
    }

    [Fact]
    public void Characters_side_by_side_keep_their_order_after_reopening_the_game()
    {
        Open("SkyLand");
        var cloud = player.Get<IdleSpot>("cloud");
        DraggableObject[] guests = [.. Dock.ChildHumanBoxes.Take(2).Select(box => box.CollectHuman!), Dock.ChildAnimalBoxes.First().CollectAnimal!];
        foreach (var guest in guests)
        {
            Dock.Remove(guest, playAnimate: false);
            guest.Position = cloud.Position + new Vector3(100, 60, 0); // to the right of the others
            cloud.AddChild(guest, playAnimate: false);
        }
        // ToList reads the positions now. A lazy query would read them from the old objects after
        // the game is closed.
        var before = guests.Select(guest => (guest.Target!.Value.Name, guest.Position.X)).ToList();
        player.Stage.Quit();

        Open("SkyLand");
        Assert.Equal(before, before.Select(guest => (guest.Name, GetCharacter(guest.Name).Position.X)));
    }

    /// <summary>The life ring has a seat, too, and lies in the pool at first.</summary>
    [Fact]
    public void A_character_returns_to_the_same_chair_after_the_life_ring_was_moved()
    {
        Open("TopDeck");
        // Takes the ring out of the pool, so the seats are arranged differently when the game is
        // saved than when it is loaded. A seat remembered by its place among the others could then
        // turn out to be another one.
        player.Get<Item>("lifeRing").ReleaseParent();
        var guest = Here.ChildObjects.OfType<Human>().First();
        player.Get<SitSpot>("rightDeckChair").AddChild(guest, playAnimate: false);
        player.Stage.Quit();

        Open("TopDeck");
        Assert.Equal(player.Get<SitSpot>("rightDeckChair"), GetCharacter(guest.Target!.Value.Name).Holder);
    }

    [Fact]
    public void Swimmers_are_in_the_same_places_after_reopening_the_game()
    {
        Open("TopDeck");
        var water = Spot<WaterArea>();
        // Copied first, since removing people changes the list of boxes.
        foreach (var box in Dock.ChildHumanBoxes.Take(2).ToArray())
        {
            Dock.Remove(box.CollectHuman!, playAnimate: false);
        }
        var swimmers = Here.ChildObjects.OfType<Human>().ToList();
        foreach (var swimmer in swimmers)
        {
            // They start at the same point, so the water has to spread them out; those places are
            // what must be kept.
            swimmer.Position = new(600, -100, 0);
            water.AddChild(swimmer, playAnimate: false);
        }
        player.Stage.Quit();

        Open("TopDeck");
        // Two from the dock and one who was here already.
        Assert.Equal(3, swimmers.Count);
        Assert.All(swimmers, before => Assert.Equal(before.Position.X, GetCharacter(before.Target!.Value.Name).Position.X, 1f));
    }

    /// <summary>In a crowd they make room for each other, but only when they arrive.</summary>
    [Fact]
    public void Swimmers_in_a_crowded_pool_keep_their_places()
    {
        // Needed because the six swimmers must be in the dock. The later Open goes without it: by
        // then they come from the save.
        player = new Player(GameStage.Open(progress: StartProgress.Everybody), save);
        player.Visit("TopDeck", 680);
        var water = Spot<WaterArea>();
        string[] names = ["Noa", "Tomek", "Hiro", "Amara", "Luna", "Kim"];
        var swimmers = names.Select(name => Dock.ChildHumanBoxes.Single(box => box.CollectHuman!.data.name == name).CollectHuman!).ToArray();
        Array.ForEach(swimmers, swimmer => Dock.Remove(swimmer, playAnimate: false));
        // They arrive in the reverse order of the names, at a single point, so that they have to
        // make room. Adding them again in another order would give other places.
        foreach (var swimmer in swimmers.Reverse())
        {
            swimmer.Position = new(640, -100, 0);
            water.AddChild(swimmer, playAnimate: false);
        }
        float[] before = Places();
        Go(AreaId.Kitchen);
        Go(AreaId.TopDeck);
        Assert.Equal(before, Places());
        player.Stage.Quit();

        Open("TopDeck");
        Assert.Equal(before, Places());

        // Looks the swimmers up by name on each call, so it also works after reopening. Rounding
        // hides tiny differences.
        float[] Places() => [.. names.Select(name => MathF.Round(GetCharacter(name).Position.X))];
    }

    [Fact]
    public void A_copy_is_not_authentic()
    {
        var rosa = GetCharacter("Rosa");
        var copy = player.Put<Human>("Rosa", 900, -280);
        // The area must ignore the copy, though it has the same name as the real Rosa.
        Here.AddChild(copy);
        Assert.DoesNotContain(copy, Here.ChildObjects);
        Assert.Equal((true, false), (World.IsAuthentication(rosa), World.IsAuthentication(copy)));
        // Must not strike the real one off by mistake.
        World.Deauthentication(copy);
        Assert.True(World.IsAuthentication(rosa));
    }

    [Fact]
    public void A_character_moved_to_another_area_stays()
    {
        var rosa = GetCharacter("Rosa");
        Go(AreaId.Garden);
        // The object is moved first, then the area is told about it.
        rosa.Object.SetParent(Here.DraggableObjectParent);
        Here.AddChild(rosa);
        Go(AreaId.Kitchen);
        Assert.Null(Find("Rosa"));
        player.Stage.Quit();

        Open("Garden");
        GetCharacter("Rosa");
        Assert.Single(CopiesOf("Rosa"));
    }

    /// <summary>The player can discover characters before visiting the areas in which they live.</summary>
    [Fact]
    public void A_character_from_an_area_that_was_never_visited_stays_where_the_player_leaves_them()
    {
        player = new Player(GameStage.Open(progress: StartProgress.Everybody), save);
        player.Start("TopDeck");
        // Otto lives in the garden, which has not been entered with this save.
        var otto = Dock.ChildHumanBoxes.Select(box => box.CollectHuman!).Single(human => human.data.name == "Otto");
        Dock.Remove(otto, playAnimate: false);
        otto.AppearAt(new(1500, -300, 0));
        player.Stage.Quit();

        Open("TopDeck");
        Assert.Equal(1500, GetCharacter("Otto").Position.X, 1f);
    }

    [Fact]
    public void An_animal_whose_holder_has_moved_away_returns_within_reach()
    {
        var rosa = (Human)GetCharacter("Rosa");
        var cat = Dock.ChildAnimalBoxes.First().CollectAnimal!;
        Dock.Remove(cat, playAnimate: false);
        // Her right edge touches the end of the area, so what she holds in her right hand sticks
        // out. The check below makes sure of that.
        rosa.Position = rosa.Position with { X = Here.AreaLength - rosa.GetRightExtents(false) };
        rosa.RightHand!.Take(cat, playAnimate: false); // beyond the end of the area
        Assert.False(Here.IsInRange(cat));

        Go(AreaId.Garden);
        // Takes Rosa to the garden, while the cat stays in the kitchen without a holder. On return
        // it must let go of her and come back into range.
        Dock.Remove(rosa, playAnimate: false);
        Go(AreaId.Kitchen);
        Assert.Null(cat.Holder);
        Assert.True(Here.IsInRange(cat));
    }

    [Fact]
    public void A_removed_riddle_item_returns_to_its_place()
    {
        Go(AreaId.PuzzleHall);
        var doll = player.Get<Item>("doll");
        var home = doll.Position;
        // Moved away before it is removed, so it has to return to its first place and not to where
        // it vanished.
        doll.Position += new Vector3(400, 60, 0);
        doll.Remove();
        // Still gone after 5.5 seconds, back after 7 and at full size again.
        player.Wait(5.5);
        Assert.False(doll.Object.IsActive);
        player.Wait(1.5);
        Assert.True(doll.Object.IsActive);
        Assert.InRange(Vector3.Distance(home, doll.Position), 0, 3);
        Assert.Equal(1, doll.Object.LocalScale.X, 0.01f);
    }

    [Fact]
    public void First_entering_an_area_discovers_the_characters_that_live_there()
    {
        // The index from the configuration is used in the game data, so both lists must have the
        // same order. An unknown name gives -1 and fails here.
        var sheep = GameData.AnimalCharacters[AnimalConfig.AnimalCharacters.FindIndex(animal => animal.Name == "General/Sheep_01")];
        Assert.False(sheep.IsDiscovered);
        Go(AreaId.DuchessBedroom);
        Assert.True(sheep.IsDiscovered);
        Assert.True(GameData.World.Areas[(int)AreaId.DuchessBedroom].IsSetStarterAnimal);
        // Entering one area must not mark another as filled.
        Assert.False(GameData.World.Areas[(int)AreaId.Bathroom].IsSetStarterAnimal);
    }

    [Fact]
    public void A_resident_added_by_an_update_also_appears_in_an_area_that_was_visited_before()
    {
        var rosa = GetCharacter("Rosa").Target!.Value;
        // Imitates a save from before Rosa lived here: the kitchen counts as visited, but doesn't
        // know her, and she is undiscovered. SaveAll writes this down, and the game is reopened
        // without Quit.
        GameData.World.Areas[(int)AreaId.Kitchen].Remove(rosa);
        rosa.Record.IsDiscovered = false;
        GameData.SaveAll();

        Open();
        GetCharacter("Rosa");
        Assert.True(rosa.Record.IsDiscovered);
    }

    [Fact]
    public void Random_play_across_areas_keeps_every_character_once()
    {
        Open("Game");
        // The fixed seed keeps the sequence of random touches the same from run to run.
        var child = new RandomFingers(player, seed: 3);
        foreach (var area in Enum.GetValues<AreaId>())
        {
            child.Play(4);
            child.LetGo();
            player.Wait(1.2);
            // Random touches may have led to another screen, so play returns to this one before
            // the area changes.
            GameManager.SwitchScreen(ScreenType.Play, showAds: false);
            player.Wait(1.5);
            GameManager.SwitchArea(area, 0.5f, showAds: false);
            child.Play(1.5);
        }
        child.LetGo();
        player.Wait(2);
        player.Stage.Quit();

        string[] left = SavedCharacters();
        Assert.InRange(left.Length, 20, 40);
        // Distinct keeps the order, so the two are equal just when nobody is saved twice.
        Assert.Equal(left.Distinct(), left);
        Open();
        string[] now = SavedCharacters();
        // Nobody who was saved may be missing; the reverse isn't demanded.
        Assert.Empty(left.Except(now));
        Assert.Equal(now.Distinct(), now); // there may be more now, as summoned guests stay
    }

    /// <summary>A saved game can refer to spots and characters that this version doesn't have.</summary>
    [Fact]
    public void Unknown_saved_ids_are_ignored()
    {
        int rosa = GetCharacter("Rosa").Target!.Value.Index;
        var kitchen = GameData.World.Areas[(int)AreaId.Kitchen];
        kitchen.HumanCharacters.Add(new() { CharacterId = 9999 });
        // Gives Rosa a seat that doesn't exist. The game must still open, with her in the kitchen
        // but not on any spot.
        kitchen.HumanCharacters.Find(human => human.CharacterId == rosa)!.SitSpotId = 99;
        player.Stage.Quit();
        Open();
        Assert.Null(GetCharacter("Rosa").Holder);
    }

    /// <summary>All characters saved in the areas and in the dock.</summary>
    private static string[] SavedCharacters()
    {
        CatalogueKind[] kinds = [CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit];
        return
        [
            .. kinds.SelectMany(kind => GameData.World.Areas
                .SelectMany(area => area[kind].Cast<Placement>().Select(placement => placement.CharacterId))
                .Concat(GameData.Dock.GetIds(kind))
                .Select(id => $"{kind} {id}"))
                .Order(),
        ];
    }

    /// <summary>
    /// Searches the whole world, not just the current area as Find does, so a double in another
    /// area is found, too.
    /// </summary>
    private IEnumerable<Human> CopiesOf(string name) => player.Object("world").FindAll<Human>().Where(human => human.data.name == name);
}
