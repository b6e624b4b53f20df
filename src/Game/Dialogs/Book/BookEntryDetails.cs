namespace Marigold.Game;

/// <summary>The texts and icons that the book shows for an entry.</summary>
/// <param name="Description">An item's description, a character's strength, or how a dish is made.</param>
/// <param name="Stars">Up to five.</param>
/// <param name="Rarity">Null for dishes and undiscovered entries.</param>
/// <param name="Foods">A character's favourite foods, or the ingredients of a dish.</param>
internal sealed record BookEntryDetails(string Name, string Description, int Stars, RarityLevel? Rarity, Gender? Gender, IReadOnlyList<IdPath> Foods)
{
    /// <summary>Shown for undiscovered entries.</summary>
    public static readonly BookEntryDetails Undiscovered = new("?????", "????????", 0, null, null, []);

    /// <param name="shown">Holds the live copy of the entry, from which names and data are read.</param>
    public static BookEntryDetails Of(CatalogueTarget entry, DisplayPoint shown) => entry switch
    {
        { Entry: ItemConfig.SpecialItemConfig item } => new(NameOf(shown), item.Description, item.StarLevel, item.RarityLevel, null, []),
        { Kind: CatalogueKind.Food } => OfDish(NameOf(shown), FoodConfig.SpecialFoods[entry.Index].FoodData),
        _ => OfCharacter(shown.Character!),
    };

    private static string NameOf(DisplayPoint shown) => ((Item)shown.Model!).data.name;

    private static BookEntryDetails OfCharacter(CharacterInfo character) =>
        new(
            character.name, character.StrengthName.ToUpperInvariant(), character.StrengthLevel, character.RarityLevel, character.Gender,
            (character as ResidentInfo)?.FavFoodsData ?? []);

    /// <summary>A dish has one star for each ingredient.</summary>
    private static BookEntryDetails OfDish(string name, FoodData dish)
    {
        var (method, recipe) = FoodConfig.Cook.FindRecipe(dish);
        return new(name, method == CookMethod.Bake ? "BAKED" : "SQUEEZED", recipe?.MaterialsData.Count ?? 1, null, null, recipe?.MaterialsData ?? []);
    }
}
