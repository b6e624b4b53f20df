namespace Marigold.Game;

/// <summary>What the book tells of somebody or something.</summary>
/// <param name="Description">What a thing is, what somebody is good at, or where a dish comes from.</param>
/// <param name="Stars">Up to five.</param>
/// <param name="Rarity">Dishes have none.</param>
/// <param name="Foods">What somebody likes best to eat, or what a dish is made of.</param>
internal sealed record BookTale(string Name, string Description, int Stars, RarityLevel? Rarity, Gender? Gender, IReadOnlyList<IdPath> Foods)
{
    /// <summary>Who or what is not found yet.</summary>
    public static readonly BookTale Riddle = new("?????", "????????", 0, null, null, []);

    /// <param name="shown">Who or what the entry is, alive.</param>
    public static BookTale Of(CatalogueTarget entry, DisplayPoint shown) => entry switch
    {
        { Entry: ItemConfig.SpecialItemConfig thing } => new(NameOf(shown), thing.Description, thing.StarLevel, thing.RarityLevel, null, []),
        { Kind: CatalogueKind.Food } => OfDish(NameOf(shown), FoodConfig.SpecialFoods[entry.Index].FoodData),
        _ => OfCharacter(shown.Character!),
    };

    private static string NameOf(DisplayPoint shown) => ((Item)shown.Model!).data.name;

    private static BookTale OfCharacter(CharacterInfo who) =>
        new(who.name, who.StrengthName.ToUpperInvariant(), who.StrengthLevel, who.RarityLevel, who.Gender, (who as ResidentInfo)?.FavFoodsData ?? []);

    /// <summary>The more it takes, the more stars it has.</summary>
    private static BookTale OfDish(string name, FoodData dish)
    {
        var (method, recipe) = FoodConfig.Cook.FindRecipe(dish);
        return new(name, method == CookMethod.Bake ? "BAKED" : "SQUEEZED", recipe?.MaterialsData.Count ?? 1, null, null, recipe?.MaterialsData ?? []);
    }
}
