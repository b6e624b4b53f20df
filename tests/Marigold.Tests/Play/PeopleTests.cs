/*
 * Checks the people: that those in the catalogue are complete, how clothes replace each other, and
 * how body states follow from lifting, sleeping and commands. Add makes a person from a template
 * and wakes it after an optional change. PutOn and Worn translate between costumes and short texts
 * such as "shirt=1 pant=1", and LayersOf and KindOf turn the visible sprites into names that can
 * be compared. The test of lifting uses an empty room of its own, because it needs a floor and a
 * finger.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class PeopleTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void All_people_in_the_catalogue_have_ids_and_look_complete()
    {
        for (int id = 0; id < HumanConfig.HumanCharacters.Count; id++)
        {
            string name = HumanConfig.HumanCharacters[id].Name;
            var person = Add(name);
            var shown = LayersOf(person).Keys.ToList();

            // The place in the list is the id that the template has to carry, so reordering the
            // list without changing the templates fails here.
            Assert.Equal((id, name), (person.data.HumanCharacterId, person.data.name));
            Assert.All(["head", "body", "armLeftTop", "footRight", "eye", "brow", "nose", "mouth", "cheek"], part => Assert.Contains(part, shown));
            Assert.Contains(shown, layer => layer.StartsWith("hairTop"));
            Assert.Contains("shirtCenterFront", shown);
            Assert.Contains(shown, layer => layer is "pantCenterFront" or "skirtCenterFront");
            Assert.NotEqual(Color.White, person.styles.headSprite!.color);
            // Head and foot must share one colour, and the check before it rules out that both
            // were simply left white.
            Assert.Equal(person.styles.headSprite.color, person.styles.footLeftSprite!.color);
        }
    }

    /// <summary>The clothes worn before, the garment put on, the layers that change, and the clothes worn after.</summary>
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
    public void A_garment_changes_only_its_own_layers_and_the_replaced_ones(string worn, string put, string changed, string then)
    {
        var person = Add("Adult");
        PutOn(person, worn);
        // The layers are keyed by object name without "Sprite". Hidden sprites and those without a
        // picture are left out, and two visible ones of the same name would make the dictionary
        // throw.
        var before = LayersOf(person);
        PutOn(person, put);
        var after = LayersOf(person);

        // A layer missing on one side yields null there, so layers that appear, vanish or change
        // their picture all count as different.
        var differing = before.Keys.Union(after.Keys).Where(layer => before.GetValueOrDefault(layer) != after.GetValueOrDefault(layer));
        // Several layers of one garment become one word, sorted by character code. When pants
        // replace a skirt, "pant" appears, "skirt" vanishes and so does "underwearBottom", which
        // shows under a skirt but not under pants.
        Assert.Equal(changed, string.Join(' ', differing.Select(KindOf).Distinct().Order(StringComparer.Ordinal)));
        Assert.Equal(then, Worn(person));
    }

    [Fact]
    public void Random_outfits_are_complete()
    {
        foreach (var gender in Enum.GetValues<Gender>())
        {
            // Outfits are random, so 40 people of each gender are tried.
            for (int i = 0; i < 40; i++)
            {
                var person = Add("Adult", human =>
                {
                    // These values have to be set before the person wakes, because the random
                    // choice is made on initialisation.
                    human.data.Gender = gender;
                    human.costumes.randomCostumeOnInit = true;
                    human.styles.randomStyleOnInit = true;
                });
                string worn = Worn(person);
                // The patterns rely on the fixed order in which Worn lists garments, with the
                // shirt before the pants and the skirt.
                Assert.Matches(gender == Gender.Female ? "onesie|shirt.*skirt" : "onesie|shirt.*pant", worn);
                Assert.True(gender == Gender.Male || person.styles.mustacheId == 0);
                Assert.Equal(person.styles.hairstyleId, person.styles.DefaultHairstyleId);
            }
        }
    }

    [Fact]
    public void A_lifted_person_hangs_then_falls_and_lands_on_the_floor()
    {
        // Hides the field of the same name: this test plays in an empty room.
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
        // The feet may be up to 25 away from the top of the floor at the place where she landed.
        Assert.Equal(Floor.FindTopHeight(player.Stage, rosa.Position.X)!.Value, rosa.GetBasePosition().Y, 25f);
        player.Wait(1.3);
        Assert.Equal(("idle", 1f), (rosa.anim.CurrentState, rosa.shadow.color.A));
    }

    [Fact]
    public void Sleepers_lie_on_their_backs_whichever_way_they_face()
    {
        var rosa = Add("Rosa");
        rosa.SleepState(false);
        player.Frames(2);
        Assert.Equal((90, 90), (rosa.Object.LocalTurn, rosa.GetStateRotation(true)));
        Assert.True(rosa.points.head!.Position.X < rosa.styles.footLeftSprite!.Position.X);
        // The nose is not far below the middle of the head, or above it, so the face doesn't point
        // down.
        Assert.True(rosa.styles.noseSprite!.Position.Y > rosa.points.head.Position.Y - 20);

        rosa.Flip(-1, false);
        player.Frames(2);
        // Facing the other way, the body turns to 270 instead of 90 so that it still lies on its
        // back. The value asked for with true stays 90.
        Assert.Equal((270, 90), (rosa.GetStateRotation(false), rosa.GetStateRotation(true)));
        Assert.True(rosa.points.head.Position.X > rosa.styles.footLeftSprite.Position.X);

        rosa.IdleState(true);
        player.Wait(0.5);
        // The turn may end at 0 or at a full circle. The remainder is the signed distance to the
        // nearest multiple of 360, so 359.95 counts as -0.05.
        Assert.Equal(0, MathF.IEEERemainder(rosa.Object.LocalTurn, 360), 0.1f);
        // Getting up keeps the direction she was flipped to.
        Assert.Equal(-1, rosa.Object.LocalScale.X, 0.01f);
    }

    [Fact]
    public void State_changes_raise_events_and_set_permissions()
    {
        var rosa = Add("Rosa");
        var events = new List<string>();
        rosa.humanEvents.OnStateChange.Add((person, animated) => events.Add($"{person.CurrentState} {animated} {person.IsEnableMovementCommand}"));
        rosa.CollectState(false);
        Assert.Equal(270, rosa.GetSize().Y, 0.1f);
        rosa.Init();
        rosa.IdleState(true);
        // Init raises no event in between. Collect forbids movement commands and Idle permits them
        // again, and both are already in force when the event is raised.
        Assert.Equal(["Collect False False", "Idle True True"], events);
    }

    private Human Add(string template, Action<Human>? change = null)
    {
        // The copy is inactive, so the change below is made before the person initialises itself
        // on waking.
        var person = player.Stage.CopyInactive(GameTemplates.All.Find(template)!, player.Stage.Create("home")).Get<Human>()!;
        change?.Invoke(person);
        person.Object.SetActive(true);
        // Without gravity the person stays in place while a test looks at it.
        person.ForceDisableGravity();
        return person;
    }

    private static void PutOn(Human person, string garments)
    {
        // Garments go on from left to right, so a later one can replace an earlier one. An empty
        // text puts on nothing.
        foreach (string garment in garments.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string[] words = garment.Split('=');
            person.ChangeCostume(Enum.Parse<CostumeType>(words[0], ignoreCase: true), int.Parse(words[1]), false);
        }
    }

    private static string Worn(Human person)
    {
        var costumes = person.costumes;
        (string Kind, int Id)[] worn =
        [
            ("onesie", costumes.onesieId), ("shirt", costumes.shirtId), ("pant", costumes.pantId), ("skirt", costumes.skirtId),
            ("sock", costumes.sockId), ("shoe", costumes.shoeId),
        ];
        // An id of 0 means that nothing of this kind is worn. The order of the list above is part
        // of the result, and the expected texts depend on it.
        return string.Join(' ', worn.Where(garment => garment.Id != 0).Select(garment => $"{garment.Kind}={garment.Id}"));
    }

    /// <summary>The visible layers and their pictures.</summary>
    private static Dictionary<string, Picture> LayersOf(Human person) => person.Object.FindAll<Sprite>()
        .Where(sprite => sprite.Object.IsActive && sprite.picture is not null && sprite.Object.Name.EndsWith("Sprite"))
        .ToDictionary(sprite => sprite.Object.Name[..^"Sprite".Length], sprite => sprite.picture!);

    /// <summary>
    /// Cuts a layer name before its first capital: "shirtCenterFront" becomes "shirt". Underwear
    /// keeps its full name, so top and bottom stay apart. Another name without a capital letter
    /// would throw.
    /// </summary>
    private static string KindOf(string layer) =>
        layer.StartsWith("underwear") ? layer : layer[..layer.IndexOfAny([.. "ABCDEFGHIJKLMNOPQRSTUVWXYZ"])];
}
