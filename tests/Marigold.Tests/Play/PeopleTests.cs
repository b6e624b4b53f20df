using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class PeopleTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void Everybody_in_the_catalogue_is_somebody_and_looks_complete()
    {
        for (int id = 0; id < HumanConfig.HumanCharacters.Count; id++)
        {
            string name = HumanConfig.HumanCharacters[id].Name;
            var somebody = Add(name);
            var shown = LayersOf(somebody).Keys.ToList();

            Assert.Equal((id, name), (somebody.data.HumanCharacterId, somebody.data.name));
            Assert.All(["head", "body", "armLeftTop", "footRight", "eye", "brow", "nose", "mouth", "cheek"], part => Assert.Contains(part, shown));
            Assert.Contains(shown, layer => layer.StartsWith("hairTop"));
            Assert.Contains("shirtCenterFront", shown);
            Assert.Contains(shown, layer => layer is "pantCenterFront" or "skirtCenterFront");
            Assert.NotEqual(Color.White, somebody.styles.headSprite!.color);
            Assert.Equal(somebody.styles.headSprite.color, somebody.styles.footLeftSprite!.color);
        }
    }

    /// <summary>What is worn, what is put on, which layers change by it, and what is worn then.</summary>
    [Theory]
    [InlineData("onesie=15", "shirt=1", "pant shirt underwearBottom", "shirt=1")]
    [InlineData("onesie=15", "skirt=1", "pant shirt skirt underwearBottom underwearTop", "skirt=1")]
    [InlineData("onesie=15 shoe=1", "onesie=0", "pant shirt underwearBottom underwearTop", "shoe=1")]
    [InlineData("shirt=1 skirt=1", "pant=1", "pant skirt underwearBottom", "shirt=1 pant=1")]
    [InlineData("shirt=1 pant=1", "skirt=1", "pant skirt underwearBottom", "shirt=1 skirt=1")]
    [InlineData("shirt=1 pant=1 sock=1 shoe=1", "onesie=1", "pant shirt skirt underwearBottom", "onesie=1 sock=1 shoe=1")]
    [InlineData("shirt=1", "shirt=2", "shirt", "shirt=2")]
    [InlineData("shirt=1", "shirt=-1", "shirt underwearTop", "")]
    [InlineData("shirt=1", "shirt=6", "shirt underwearTop", "")]
    [InlineData("shirt=1 skirt=1", "shoe=1", "shoe", "shirt=1 skirt=1 shoe=1")]
    [InlineData("", "sock=1", "sock", "sock=1")]
    public void A_garment_changes_its_own_layers_and_those_of_what_it_replaces(string worn, string put, string changed, string then)
    {
        var somebody = Add("Adult");
        PutOn(somebody, worn);
        var before = LayersOf(somebody);
        PutOn(somebody, put);
        var after = LayersOf(somebody);

        var differing = before.Keys.Union(after.Keys).Where(layer => before.GetValueOrDefault(layer) != after.GetValueOrDefault(layer));
        Assert.Equal(changed, string.Join(' ', differing.Select(KindOf).Distinct().Order(StringComparer.Ordinal)));
        Assert.Equal(then, Worn(somebody));
    }

    [Fact]
    public void Chance_dresses_everybody_decently()
    {
        foreach (var gender in Enum.GetValues<Gender>())
        {
            for (int i = 0; i < 40; i++)
            {
                var somebody = Add("Adult", human =>
                {
                    human.data.Gender = gender;
                    human.costumes.randomCostumeOnInit = true;
                    human.styles.randomStyleOnInit = true;
                });
                string worn = Worn(somebody);
                Assert.Matches(gender == Gender.Female ? "onesie|shirt.*skirt" : "onesie|shirt.*pant", worn);
                Assert.True(gender == Gender.Male || somebody.styles.mustacheId == 0);
                Assert.Equal(somebody.styles.hairstyleId, somebody.styles.DefaultHairstyleId);
            }
        }
    }

    [Fact]
    public void Whoever_is_lifted_hangs_from_the_finger_and_lands_on_both_feet()
    {
        var player = EmptyRoom.Open();
        var rosa = player.Put<Human>("Rosa", 1000, -300);
        player.Wait(1);
        Assert.True(rosa.shadow!.Object.IsActive);

        player.Finger.Hold("Rosa");
        player.Finger.MoveTo((0, 100));
        Assert.Equal(("touching", false), (rosa.anim.CurrentState, rosa.shadow.Object.IsActive));

        player.Finger.Lift();
        player.Frames(2);
        Assert.Equal("falling", rosa.anim.CurrentState);
        player.Until(() => rosa.anim.CurrentState == "land", atMost: 1);
        Assert.Equal(Floor.At(player.Stage, rosa.Position.X)!.Value, rosa.GetBasePosition().Y, 25f);
        player.Wait(1.3);
        Assert.Equal(("idle", 1f), (rosa.anim.CurrentState, rosa.shadow.color.A));
    }

    [Fact]
    public void Asleep_she_lies_on_her_back_whichever_way_she_looks()
    {
        var rosa = Add("Rosa");
        rosa.SleepState(false);
        player.Frames(2);
        Assert.Equal((90, 90), (rosa.Object.LocalTurn, rosa.GetStateRotation(true)));
        Assert.True(rosa.points.head!.Position.X < rosa.styles.footLeftSprite!.Position.X);
        Assert.True(rosa.styles.noseSprite!.Position.Y > rosa.points.head.Position.Y - 20);

        rosa.Flip(-1, false);
        player.Frames(2);
        Assert.Equal((270, 90), (rosa.GetStateRotation(false), rosa.GetStateRotation(true)));
        Assert.True(rosa.points.head.Position.X > rosa.styles.footLeftSprite.Position.X);

        rosa.IdleState(true);
        player.Wait(0.5);
        Assert.Equal(0, MathF.IEEERemainder(rosa.Object.LocalTurn, 360), 0.1f);
        Assert.Equal(-1, rosa.Object.LocalScale.X, 0.01f);
    }

    [Fact]
    public void States_tell_listeners_and_allow_what_may_be_done()
    {
        var rosa = Add("Rosa");
        var told = new List<string>();
        rosa.humanEvents.OnStateChange.Add((who, animated) => told.Add($"{who.CurrentState} {animated} {who.IsEnableMovementCommand}"));
        rosa.CollectState(false);
        Assert.Equal(270, rosa.GetSize().Y, 0.1f);
        rosa.Init();
        rosa.IdleState(true);
        Assert.Equal(["Collect False False", "Idle True True"], told);
    }

    private Human Add(string template, Action<Human>? change = null)
    {
        var somebody = player.Stage.CopyAsleep(GameTemplates.All.Find(template)!, player.Stage.Create("home")).Get<Human>()!;
        change?.Invoke(somebody);
        somebody.Object.SetActive(true);
        somebody.ForceDisableGravity();
        return somebody;
    }

    private static void PutOn(Human somebody, string garments)
    {
        foreach (string garment in garments.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = garment.Split('=');
            somebody.ChangeCostume(Enum.Parse<CostumeType>(words[0], ignoreCase: true), int.Parse(words[1]), false);
        }
    }

    private static string Worn(Human somebody)
    {
        var costumes = somebody.costumes;
        (string Kind, int Id)[] worn =
        [
            ("onesie", costumes.onesieId), ("shirt", costumes.shirtId), ("pant", costumes.pantId), ("skirt", costumes.skirtId),
            ("sock", costumes.sockId), ("shoe", costumes.shoeId),
        ];
        return string.Join(' ', worn.Where(garment => garment.Id != 0).Select(garment => $"{garment.Kind}={garment.Id}"));
    }

    /// <summary>The layers that are seen, with their pictures.</summary>
    private static Dictionary<string, Picture> LayersOf(Human somebody)
    {
        var sprites = new List<Sprite>();
        somebody.Object.GetAllInChildren(sprites);
        return sprites
            .Where(sprite => sprite.Object.IsActive && sprite.picture is not null && sprite.Object.Name.EndsWith("Sprite"))
            .ToDictionary(sprite => sprite.Object.Name[..^"Sprite".Length], sprite => sprite.picture!);
    }

    private static string KindOf(string layer) =>
        layer.StartsWith("underwear") ? layer : layer[..layer.IndexOfAny([.. "ABCDEFGHIJKLMNOPQRSTUVWXYZ"])];
}
