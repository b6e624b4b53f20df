/*
 * Keeps two dictionaries that mirror each other: from type numbers to a name list, and from the
 * list's kind back to the numbers. The static constructor fills both before first use. Names goes
 * from numbers to a list, setting unused subtypes to 0 to match the stored keys, while Find goes
 * from a written path to an ItemData.
 */
namespace Marigold.Game;

/// <summary>Maps the kinds of items to their lists of names: "Food", "HeadGear", "AdultOnesie".</summary>
internal static class ItemKinds
{
    private static readonly Dictionary<(int Type, int Subtype, int Subtype2), NameList> lists = [];
    private static readonly Dictionary<string, (int Type, int Subtype, int Subtype2)> numbers = [];

    static ItemKinds()
    {
        // Steps through the numeric values, so each one from General to Misc needs a list in
        // ItemNames.
        for (var type = ItemType.General; type <= ItemType.Misc; type++)
        {
            Add((int)type, 0, 0, GameContent.ItemNames[type.ToString()]);
        }
        foreach (var gear in Enum.GetValues<AccessoryGearType>())
        {
            Add((int)ItemType.Accessory, (int)gear, 0, GameContent.ItemNames[gear.ToString()]);
        }
        foreach (var age in Enum.GetValues<AgeGroup>())
        {
            foreach (var costume in Enum.GetValues<CostumeType>())
            {
                // The key joins both enum names, as in "AdultShirt", so renaming a value of either
                // enum requires renaming the list.
                Add((int)ItemType.Human_Costume, (int)age, (int)costume, GameContent.PeopleNames[$"{age}{costume}"]);
            }
        }
    }

    public static IEnumerable<string> Paths => GameContent.ItemNames.Paths.Concat(GameContent.PeopleNames.Paths);

    /// <summary>All garments, written like "AdultShirt/Shirt_001".</summary>
    public static IEnumerable<string> Garments =>
        from list in lists
        where list.Key.Type == (int)ItemType.Human_Costume
        from name in list.Value.Skip(1)
        select $"{list.Value.Kind}/{name}";

    /// <summary>The names of a kind; null if there is no such kind. Only accessories and costumes have subtypes.</summary>
    public static NameList? Names(int type, int subtype, int subtype2) => lists.GetValueOrDefault((ItemType)type switch
    {
        ItemType.Accessory => (type, subtype, 0),
        ItemType.Human_Costume => (type, subtype, subtype2),
        _ => (type, 0, 0),
    });

    /// <summary>Finds the item that content writes as "Food/Apple".</summary>
    public static ItemData? Find(string path)
    {
        // Item names take precedence: the people's lists are searched, overwriting kind and id,
        // only if the first search fails.
        bool isKnown = GameContent.ItemNames.TryFind(path, out string kind, out int id)
            || GameContent.PeopleNames.TryFind(path, out kind, out id);
        return isKnown && numbers.TryGetValue(kind, out var item) ? new(item.Type, item.Subtype, item.Subtype2, id) : null;
    }

    private static void Add(int type, int subtype, int subtype2, NameList names)
    {
        // Dictionary.Add throws on a repeated key, so neither the numbers nor the kind may occur
        // twice; a duplicate would make the static constructor fail and the class unusable.
        lists.Add((type, subtype, subtype2), names);
        numbers.Add(names.Kind, (type, subtype, subtype2));
    }
}
