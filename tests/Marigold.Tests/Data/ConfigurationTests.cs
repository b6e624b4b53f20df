/*
 * Holds the game's real configuration to the rules that its code and saved games rely on: it reads
 * without problems, list positions stay stable, related lists agree, and lookups give the right
 * name, a placeholder or null. Several tests walk through the two tables at the top, so a list
 * added there is checked in more than one way. The test of list positions also writes: it appends
 * new entries to places.txt in the source tree, so a run can change that file.
 */
using System.Collections;
using System.Reflection;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>
/// xUnit makes one Notes for the whole class and passes it to the new instance that it creates for
/// each test.
/// </summary>
public class ConfigurationTests(Notes notes) : IClassFixture<Notes>
{
    /// <summary>
    /// The order matters, because Templates_know_their_catalogue_id pairs these with catalogue
    /// kinds by position. The names become part of the lines in places.txt, so changing one makes
    /// all its recorded entries look lost.
    /// </summary>
    private static readonly (string Name, IReadOnlyList<CatalogueEntry> Entries)[] Catalogues =
    [
        ("people", HumanConfig.HumanCharacters),
        ("animals", AnimalConfig.AnimalCharacters),
        ("spirits", SpiritConfig.SpiritCharacters),
        ("special items", ItemConfig.SpecialItems),
    ];

    /// <summary>
    /// The name here only builds the path config/names/{name}.txt for a message; the lists
    /// themselves are found through Names.
    /// </summary>
    private static readonly (string Name, NameFile Names)[] NameFiles =
    [
        ("items", GameContent.ItemNames),
        ("animals", GameContent.AnimalNames),
        ("spirits", GameContent.SpiritNames),
        ("people", GameContent.PeopleNames),
    ];

    [Fact]
    public void All_configuration_is_read_without_errors()
    {
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        reader.AddText(FindPicture, () => GameContent.Pictures.Paths); // the game looks pictures up only when it shows them
        // Finds the classes that derive directly from Configuration<T>, so a new one is tested
        // without being added here. A class that derives from it through another class wouldn't be
        // found.
        var parts = typeof(GameConfig).Assembly.GetTypes()
            .Where(type => type.BaseType is { IsGenericType: true } kind && kind.GetGenericTypeDefinition() == typeof(Configuration<>));
        foreach (var part in parts)
        {
            // Read is a static method of the generic base class. GetMethod doesn't return
            // inherited static methods by default, so it is looked up on the base type, and there
            // is no instance to pass.
            part.BaseType!.GetMethod("Read")!.Invoke(null, [reader]);
        }
        Assert.True(reader.Problems.ToString() == "", reader.Problems.ToString());
    }

    /// <summary>
    /// Blank is accepted without a lookup. Null stands for a name that the picture library doesn't
    /// know.
    /// </summary>
    private static Texture2dString? FindPicture(string name) =>
        name == Texture2dString.Blank || GameContent.Pictures.Find(name) is not null ? new() { Name = name } : null;

    /// <summary>Saved games refer to names and catalogue entries by their index alone.</summary>
    [Fact]
    public void Names_and_catalogues_only_grow_at_their_end()
    {
        const string Remedy = "Add new entries at the end. If you have only corrected a name, correct it in places.txt, too. "
            + "Entries that no player has had yet can be removed, also from places.txt. "
            + "Before the first release, the order can change: delete places.txt, and the next run writes it again.";
        // The path leads from the content folder to the test sources, so the content must be read
        // from within the source tree.
        string path = Path.Combine(GameContent.Folder, "..", "tests", "Marigold.Tests", "Data", "places.txt");
        // Without the file nothing is known yet, so nothing can have moved and the whole list is
        // written below.
        string[] known = File.Exists(path) ? File.ReadAllLines(path) : [];
        var places = Places().ToList();
        // A line holds list, position and name. If "special items 0: Lamp" is recorded and a vase
        // is inserted before it, the lamp becomes "special items 1: Lamp", and the recorded line
        // is reported as gone.
        string[] moved = [.. known.Except(places)];
        Assert.True(moved.Length == 0, $"No longer there: {string.Join(", ", moved)}. {Remedy}");

        // Otherwise a misspelt name would be recorded as an entry.
        Assert.True(GameContent.Reader.Problems.ToString() == "", GameContent.Reader.Problems.ToString());
        if (places.Count > known.Length)
        {
            // The recorded lines keep their order and new ones follow at the end, whichever list
            // they belong to.
            File.WriteAllLines(path, known.Concat(places.Except(known)));
        }
    }

    /// <summary>Templates in a folder named like a list are saved by their number in that list.</summary>
    [Fact]
    public void Every_draggable_template_has_a_save_number()
    {
        // Looks at templates named "folder/name" that no name file knows yet. If the folder is
        // also the name of a list, the template is missing from that list; folders that match no
        // list are ignored.
        string missing = string.Join('\n',
            from template in GameTemplates.All.Names
            let path = template.Split('/')
            where path.Length == 2 && !NameFiles.Any(file => file.Names.TryFind(template, out _, out _))
            let lists = NameFiles.Where(file => file.Names.Lists.ContainsKey(path[0])).Select(file => $"config/names/{file.Name}.txt").ToList()
            where lists.Count > 0
            select $"{path[1]} belongs to the end of [{path[0]}] in {string.Join(" or ", lists)}");
        Assert.True(missing == "", missing);
    }

    /// <summary>Without it, a character that was just won wouldn't count as the player's own.</summary>
    [Fact]
    public void Templates_know_their_catalogue_id()
    {
        // Zip pairs by position and ends with the shorter sequence, so a fifth catalogue would go
        // untested without a fifth kind.
        var kinds = Catalogues.Zip([CatalogueKind.Human, CatalogueKind.Animal, CatalogueKind.Spirit, CatalogueKind.Item]);
        // Entries without a template, or whose template has no DraggableObject, are passed over.
        // The message names the id that the template should carry.
        string missing = string.Join('\n',
            from catalogue in kinds
            from index in Enumerable.Range(0, catalogue.First.Entries.Count)
            let target = new CatalogueTarget(catalogue.Second, index)
            let template = target.Template?.Get<DraggableObject>()
            where template is not null && template.Target != target
            select $"{template.Object.Name} lacks its id \"{target.Entry!.Name}\"; see the data of the entries next to it");
        Assert.True(missing == "", missing);
    }

    /// <summary>
    /// Gives one line per entry, such as "products 0: " and the product's id. These lines are
    /// compared with places.txt as plain text, so a change to their format makes every recorded
    /// line look moved.
    /// </summary>
    private static IEnumerable<string> Places()
    {
        // Sticker pages are named by casting their position to StickerCollection, so the pages
        // must stand in the order of that enum. Special foods have no name of their own here and
        // take that of their prefab.
        var lists = Catalogues.Select(catalogue => (catalogue.Name, catalogue.Entries.Select(entry => entry.Name)))
            .Append(("special foods", FoodConfig.SpecialFoods.Select(food => ItemConfig.Prefab.GetPrefab(food.FoodData)!.Name)))
            .Append(("products", IapConfig.Products.Select(product => product.Id)))
            .Concat(StickerBookConfig.StickerCollections.Select((page, id) =>
                ($"stickers of {(StickerCollection)id}", page.Stickers.Select(sticker => sticker.Name))))
            .Concat(NameFiles.SelectMany(file => file.Names.Lists.Values).Select(list => ($"name of {list.Kind}", list.AsEnumerable())));
        return lists.SelectMany(list => list.Item2.Select((entry, place) => $"{list.Item1} {place}: {entry}"));
    }

    [Fact]
    public void Every_catalogue_uses_every_unlock_method()
    {
        foreach (var (name, entries) in Catalogues)
        {
            // Buying is required twice, once for an open entry and once for a secret one. A
            // failure shows only the name of the catalogue.
            Assert.True(entries.Any(entry => entry is { UnlockMethod: UnlockMethod.None, StartInDock: true }), name);
            Assert.True(entries.Any(entry => entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: false }), name);
            Assert.True(entries.Any(entry => entry is { UnlockMethod: UnlockMethod.Buy, IsSecret: true }), name);
            Assert.True(entries.Any(entry => entry.UnlockMethod == UnlockMethod.UnlockGame), name);
            Assert.True(entries.Any(entry => entry.UnlockMethod == UnlockMethod.Special), name);
            Assert.True(entries.Any(entry => entry.UnlockMethod == UnlockMethod.WatchVideo), name);
        }
    }

    [Fact]
    public void Locked_entries_are_visible_in_the_dock_and_cost_two_or_three_videos()
    {
        foreach (var (_, entries) in Catalogues)
        {
            // Entries unlocked by the Special method aren't counted as locked here, so they may be
            // absent from the dock.
            var locked = entries.Where(entry => entry.UnlockMethod is UnlockMethod.Buy or UnlockMethod.WatchVideo or UnlockMethod.UnlockGame);
            Assert.All(locked, entry => Assert.True(entry.StartInDock, entry.Name));
            Assert.All(entries.Where(entry => entry.UnlockMethod == UnlockMethod.WatchVideo), entry => Assert.InRange(entry.AmountToUnlock, 2, 3));
        }
    }

    [Fact]
    public void Rewards_and_crops_are_complete()
    {
        TimeKey[] keys =
        [
            GameConfig.Ads.InterstitialAdsTimeKey, GameConfig.DailyReward.TimeKey, GameConfig.SurpriseReward.TimeKey, GameConfig.VideoUnlock.TimeKey,
            GameConfig.Shop.TimeKey, .. GameConfig.VideoReward.Rewards.Select(reward => reward.TimeKey),
        ];
        // A key used twice counts once, so two features that came to share a key would lower the
        // number. Default keys don't count.
        Assert.Equal(8, keys.Where(key => key != TimeKey.Default).Distinct().Count());
        Assert.Equal(7, GameConfig.DailyReward.Rewards.Count);
        // A reward without a chance, or a chance without a reward, makes the lengths differ.
        Assert.Equal(GameConfig.SurpriseReward.Rewards.Count, GameConfig.SurpriseReward.Chances.Count);
        Assert.All(StickerBookConfig.StickerCollections, page => Assert.True(page.Stickers.Count >= 3));
        Assert.Equal(14, StickerBookConfig.StickerCollections.Count);
        Assert.Equal(14, PlantConfig.Crops.Count);
        // The first crop is exempt; each of the others needs five stages and a product with a
        // positive prefab id.
        Assert.All(PlantConfig.Crops.Skip(1), crop => Assert.Equal((5, true), (crop.Stages.Count, crop.ProduceData.PrefabId > 0)));

        // Gathers the results of all cooking methods, because a special food passes if any one of
        // them can make it.
        var cooked = FoodConfig.Cook.Methods.SelectMany(method => method.Recipes).Select(recipe => recipe.ResultData).ToHashSet();
        Assert.All(FoodConfig.SpecialFoods, food => Assert.Contains(food.FoodData, cooked));
    }

    /// <summary>
    /// The two Apple rows differ only in their subtypes, which don't change the name. With type 5
    /// the name is the id itself.
    /// </summary>
    [Theory]
    [InlineData("Apple", 1, 0, 0, 7)]
    [InlineData("Apple", 1, 4, 9, 7)]
    [InlineData("SunGlasses_01", 12, 2, 0, 9)]
    [InlineData("Onesies_001", 13, 1, 0, 1)]
    [InlineData("?????", 13, 0, 6, 1)]
    [InlineData("?????", 12, 6, 0, 1)]
    [InlineData("?????", 14, 0, 0, 0)]
    [InlineData("999", 5, 0, 0, 999)]
    [InlineData("None", -3, 0, 0, -1)]
    public void Items_have_names_and_unknown_ones_a_placeholder(string name, int type, int subtype, int subtype2, int id) =>
        Assert.Equal(name, new ItemData(type, subtype, subtype2, id).GetItemName());

    [Theory]
    [InlineData("PugDog", 2, 8)]
    [InlineData("DarkBrowHorse_Junior", 3, 12)]
    [InlineData("ScarletRedRedDragon_Perfect", 6, 42)]
    [InlineData("7", 5, 7)]
    [InlineData("?????", 9, 1)]
    public void Animals_have_names_and_unknown_ones_a_placeholder(string name, int type, int id)
    {
        var animal = new AnimalData(type, 3, 4, id);
        Assert.Equal(name, animal.GetAnimalName());
        // Tells real names from "?????" and "7" by their length alone, so a new row with a real
        // name needs at least six characters.
        bool isKnown = name.Length > 5;
        Assert.Equal(isKnown ? $"{(AnimalType)type}/{name}" : null, AnimalConfig.Prefab.GetPrefab(animal)?.Name);
    }

    [Fact]
    public void Looks_and_clothes_are_found_by_age()
    {
        Assert.Equal("child-clothes/Shirt_001_ShirtLeftTop", HumanConfig.Costume.Get(1, CostumeType.Shirt, 1)!.PartImage("ShirtLeftTop"));
        Assert.Equal("hair/Bangs_HairTopFront", HumanConfig.Style.GetHairStyle(0, 2)!.PartImage("HairTopFront"));
        Assert.Equal("blank", HumanConfig.Costume.Get(0, CostumeType.Onesie, 0)!.PartImage("ShirtCenterFront"));
        // An age or a number outside the lists gives null, and counts outside them give zero,
        // rather than an exception.
        Assert.Null(HumanConfig.Costume.Get(5, CostumeType.Shirt, 0));
        Assert.Null(HumanConfig.Costume.Get(1, CostumeType.Shirt, 70));
        Assert.Equal((0, 0, 0), (HumanConfig.Costume.GetCostumeCount(3, 0), HumanConfig.Style.GetStyleCount(-1, 2), HumanConfig.Style.GetStyleCount(0, 9)));
        Assert.Equal(13, HumanConfig.Style.GetStyleCount(2, (int)StyleType.SkinColor));
        Assert.Equal("AdultOnesie/Onesies_002", ItemConfig.Prefab.GetPrefab((int)ItemType.Human_Costume, 0, (int)CostumeType.Onesie, 4)!.Name);
    }

    [Fact]
    public void The_book_has_texts_for_all_items_and_recipes_for_all_dishes()
    {
        Assert.All(ItemConfig.SpecialItems, thing => Assert.NotEqual("", thing.Description));
        // FindRecipe returns a value with a Recipe in it, and that Recipe is null if nothing makes
        // the dish.
        Assert.All(FoodConfig.SpecialFoods, food => Assert.NotNull(FoodConfig.Cook.FindRecipe(food.FoodData).Recipe));
    }

    /// <summary>Other missing pictures are only listed; those of hair, faces and clothes are errors.</summary>
    [Fact]
    public void All_clothes_have_pictures()
    {
        using var pictures = new PictureLibrary(Path.Combine(GameContent.Folder, "pictures"));
        object[] parts =
        [
            HumanConfig.Instance, HumanConfig.Style, HumanConfig.Costume, AnimalConfig.Instance, GameConfig.Instance, PlantConfig.Instance,
            StickerBookConfig.StickerCollections, IapConfig.Shop, IapConfig.Products,
        ];
        var missing = Pictures(parts, [])
            .Where(name => name != Texture2dString.Blank && pictures.Find(name) == null)
            .Distinct()
            .ToList();
        // Reported before the assertion, so the full list is noted even when the test fails.
        notes.ReportMissingPictures(missing);
        // Clothes are matched anywhere in the name because their folders have a prefix, as in
        // "child-clothes/".
        Assert.DoesNotContain(missing, name => name.StartsWith("hair/") || name.StartsWith("face/") || name.Contains("clothes/"));
    }

    /// <summary>All picture names in a record and in the records that it contains.</summary>
    private static IEnumerable<string> Pictures(object record, HashSet<object> seen)
    {
        // Pictures and layered looks are handled first, since they hold the names directly and
        // needn't be searched member by member.
        if (record is Texture2dString picture)
        {
            return [picture.Name];
        }
        if (record is LayeredLook look)
        {
            return look.PartImages;
        }
        // A string is enumerable too, but mustn't be taken apart into characters.
        if (record is IEnumerable list and not string)
        {
            return list.Cast<object>().SelectMany(item => Pictures(item, seen)).ToList();
        }
        // Only classes of the game's own assembly are searched further. The call to seen.Add comes
        // last, so it records just the objects that are about to be searched, and it ends the
        // recursion where records refer to each other in a circle.
        if (record.GetType().Assembly != typeof(GameData).Assembly || record.GetType().IsValueType || !seen.Add(record))
        {
            return [];
        }
        // GetFields without flags returns public static fields as well as those of the instance,
        // while the properties are limited to the instance.
        var members = record.GetType().GetProperties(BindingFlags.Public | BindingFlags.Instance).Select(property => (property.Name, Value: property.GetValue(record)))
            .Concat(record.GetType().GetFields().Select(field => (field.Name, Value: field.GetValue(record))))
            .Where(member => member.Value != null);
        // A plain string counts as a picture only if its member's name ends in "PartImage"; other
        // texts go through the recursion and yield nothing.
        return members.SelectMany(member => member.Value is string name && member.Name.EndsWith("PartImage") ? [name] : Pictures(member.Value!, seen)).ToList();
    }
}
