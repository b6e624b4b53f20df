using System.Numerics;
using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Who is where, from area to area and from one evening to the next.</summary>
public class WorldTests
{
    private readonly Preferences save = new();
    private Player player;

    public WorldTests() => player = Open();

    private static Area Here => World.CurrentArea!;

    private static DockPanel Dock => GameManager.GetPlayScreen()!.dockPanel!;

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
        Assert.True(Here.Object.IsActive && Here.AreaId == area);
    }

    private static DraggableObject? Find(string name) => Here.ChildObjects.FirstOrDefault(child => child.Target!.Value.Name == name);

    private static DraggableObject Somebody(string name) => Find(name) ?? throw new KeyNotFoundException($"{name} isn't here, but {string.Join(", ", Here.ChildObjects)}");

    private static T Spot<T>() where T : HoldingSpot => Here.Object.GetInChildren<T>()!;

    [Fact]
    public void Everybody_is_where_she_was_left_when_one_comes_back()
    {
        var rosa = Somebody("Rosa");
        var seat = Spot<SitSpot>();
        seat.AddChild(rosa, playAnimate: false);
        Assert.Equal(seat, rosa.Holder);
        Go(AreaId.Garden);
        Assert.False(rosa.Object.IsActive);
        var otto = Somebody("Otto");
        otto.Position = otto.Position with { X = 1500 };

        Go(AreaId.Kitchen);
        Assert.Equal(seat, rosa.Holder);
        Assert.True(rosa.Object.IsActive);
        Go(AreaId.Garden);
        Assert.Equal(1500, Somebody("Otto").Position.X, 1f);
    }

    [Fact]
    public void Who_was_left_in_an_area_that_has_closed_since_can_be_called()
    {
        var rosa = Somebody("Rosa");
        var sky = GameData.World.Areas[(int)AreaId.SkyLand];
        sky.LockTime = GameData.Clock.Now.AddHours(1);
        Go(AreaId.SkyLand);
        Dock.Remove(rosa, playAnimate: false);
        var dragon = Somebody("CloudDragon_Baby");
        Assert.True(Here.IsNative(GameTemplates.All.Find<Animal>("CloudDragon_Junior")!)); // as which it still lives here
        sky.LockTime = default;
        Go(AreaId.Kitchen);
        Assert.Equal((true, false), (Dock.IsInParent(rosa.Object), Dock.IsInParent(dragon.Object)));
        player.Stage.Quit();

        Open();
        Assert.Single(Dock.ChildHumanBoxes, box => box.CollectHuman!.data.name == "Rosa");
        Assert.Empty(AllOf("Rosa"));
    }

    [Fact]
    public void Everybody_is_where_she_was_left_when_the_game_is_opened_again()
    {
        Spot<SitSpot>().AddChild(Somebody("Rosa"), playAnimate: false);
        Go(AreaId.Garden);
        player.Wait(0.5);
        var otto = Somebody("Otto");
        player.Stage.Quit();

        Open();
        var rosa = Somebody("Rosa");
        Assert.Equal(Spot<SitSpot>(), rosa.Holder);
        Assert.Single(AllOf("Rosa"));
        Go(AreaId.Garden);
        Assert.Equal(otto.Position.X, Somebody("Otto").Position.X, 1f);
        Assert.Single(AllOf("Otto"));
    }

    [Fact]
    public void Who_stands_high_on_a_cloud_does_so_the_next_time()
    {
        Open("SkyLand");
        var dragon = Somebody("CloudDragon_Baby");
        dragon.Position = new(820, 200, 0);
        player.Get<IdleSpot>("cloud").AddChild(dragon, playAnimate: false);
        var before = dragon.Position;
        player.Wait(0.2);
        player.Stage.Quit();

        Open("SkyLand");
        Assert.Equal((player.Get<IdleSpot>("cloud"), before), (Somebody("CloudDragon_Baby").Holder, Somebody("CloudDragon_Baby").Position));
    }

    [Fact]
    public void A_copy_belongs_to_nobody()
    {
        var rosa = Somebody("Rosa");
        var copy = player.Put<Human>("Rosa", 900, -280);
        Here.AddChild(copy);
        Assert.DoesNotContain(copy, Here.ChildObjects);
        Assert.Equal((true, false), (World.IsAuthentication(rosa), World.IsAuthentication(copy)));
        World.Deauthentication(copy);
        Assert.True(World.IsAuthentication(rosa));
    }

    [Fact]
    public void Whoever_moves_to_another_area_stays_there()
    {
        var rosa = Somebody("Rosa");
        Go(AreaId.Garden);
        rosa.Object.SetParent(Here.DraggableObjectParent);
        Here.AddChild(rosa);
        Go(AreaId.Kitchen);
        Assert.Null(Find("Rosa"));
        player.Stage.Quit();

        Open("Garden");
        Somebody("Rosa");
        Assert.Single(AllOf("Rosa"));
    }

    [Fact]
    public void What_a_riddle_needs_comes_back_to_where_it_lay()
    {
        Go(AreaId.PuzzleHall);
        var doll = player.Get<Item>("doll");
        var home = doll.Position;
        doll.Position += new Vector3(400, 60, 0);
        doll.Remove();
        player.Wait(5.5);
        Assert.False(doll.Object.IsActive);
        player.Wait(1.5);
        Assert.True(doll.Object.IsActive);
        Assert.InRange(Vector3.Distance(home, doll.Position), 0, 3);
        Assert.Equal(1, doll.Object.LocalScale.X, 0.01f);
    }

    [Fact]
    public void A_new_game_meets_whoever_is_at_home_in_an_area_when_it_is_first_seen()
    {
        var sheep = GameData.AnimalCharacters[AnimalConfig.AnimalCharacters.FindIndex(animal => animal.Name == "General/Sheep_01")];
        Assert.False(sheep.IsDiscovered);
        Go(AreaId.DuchessBedroom);
        Assert.True(sheep.IsDiscovered);
        Assert.True(GameData.World.Areas[(int)AreaId.DuchessBedroom].IsSetStarterAnimal);
        Assert.False(GameData.World.Areas[(int)AreaId.Bathroom].IsSetStarterAnimal);
    }

    [Fact]
    public void However_rudely_one_goes_about_nobody_is_lost_or_there_twice()
    {
        Open("Game");
        var child = new RudeChild(player, seed: 3);
        foreach (var area in Enum.GetValues<AreaId>())
        {
            child.Play(4);
            child.LetGo();
            player.Wait(1.2);
            GameManager.SwitchScreen(ScreenType.Play, showAds: false);
            player.Wait(1.5);
            GameManager.SwitchArea(area, 0.5f, showAds: false);
            child.Play(1.5);
        }
        child.LetGo();
        player.Wait(2);
        player.Stage.Quit();

        string[] left = Remembered();
        Assert.InRange(left.Length, 20, 40);
        Assert.Equal(left.Distinct(), left);
        Open();
        string[] now = Remembered();
        Assert.Empty(left.Except(now));
        Assert.Equal(now.Distinct(), now); // whoever was only called for a while has come to stay
    }

    /// <summary>A game can name places and people that this version doesn't have.</summary>
    [Fact]
    public void Places_that_are_gone_are_passed_over()
    {
        int rosa = Somebody("Rosa").Target!.Value.Index;
        var kitchen = GameData.World.Areas[(int)AreaId.Kitchen];
        kitchen.HumanCharacters.Add(new() { CharacterId = 9999 });
        kitchen.HumanCharacters.Find(human => human.CharacterId == rosa)!.SitSpotId = 99;
        player.Stage.Quit();
        Open();
        Assert.Null(Somebody("Rosa").Holder);
    }

    /// <summary>In the areas and in the dock.</summary>
    private static string[] Remembered()
    {
        CatalogueKind[] kinds = [CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit];
        return
        [
            .. kinds.SelectMany(kind => GameData.World.Areas
                .SelectMany(area => area[kind].Cast<Placement>().Select(place => place.CharacterId))
                .Concat(GameData.Dock.Kept(kind))
                .Select(id => $"{kind} {id}"))
                .Order(),
        ];
    }

    private IEnumerable<Human> AllOf(string name)
    {
        var people = new List<Human>();
        player.Object("world").GetAllInChildren(people);
        return people.Where(human => human.data.name == name);
    }
}
