/*
 * Tests how a cook chooses among recipes by cooking the same things many times and comparing the
 * share of each result with the expected per cent. Each letter becomes the prefab id of an item,
 * and the tally turns the id of a result back into its letter.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class CookingTests
{
    /// <summary>
    /// The seed is fixed and xUnit makes a new instance for each row, so each row sees the same
    /// rolls in every run.
    /// </summary>
    private readonly Dice dice = new(1);

    /// <summary>Each letter is an item: "AB=X" is a recipe that makes X of A and B.</summary>
    [Theory]
    [InlineData("AB=X ABC=Y", "CBA", "Y 100")]
    [InlineData("AB=X", "ABD", "X 75, waste 25")]
    [InlineData("AB=X", "ABDE", "waste 100")]
    [InlineData("AA=X", "A", "waste 100")]
    [InlineData("AA=X", "AA", "X 100")]
    [InlineData("AB=X BA=Y", "AB", "X 50, Y 50")]
    [InlineData("AB=X A=Y", "AB", "X 100")]
    [InlineData("AB=X AB=Y AB=Z", "AB", "X 25, Y 25, Z 50")]
    [InlineData("=X A=Y", "", "waste 100")]
    public void The_largest_recipe_that_fits_wins(string recipes, string things, string expected)
    {
        // The tally recognises waste by reference, so no recipe result can be mistaken for it.
        var waste = new ItemData(0, 0, 0, 99);
        var cook = new CookConfig
        {
            Methods =
            [
                new()
                {
                    WasteData = waste,
                    Recipes = [.. recipes.Split(' ').Select(recipe => new CookConfig.RecipeConfig
                    {
                        MaterialsData = Things(recipe.Split('=')[0]),
                        ResultData = new(recipe.Split('=')[1][0]),
                    })],
                },
            ],
        };
        // With 4000 tries a share of 50 per cent has a standard deviation of about 0.8, so the
        // tolerance of 5 leaves ample room.
        const int Times = 4000;
        var results = Enumerable.Range(0, Times)
            .Select(_ => cook.GetCookResult(0, Things(things), dice)!)
            .CountBy(result => ReferenceEquals(result, waste) ? "waste" : ((char)result.PrefabId).ToString())
            .ToDictionary(result => result.Key, result => 100.0 * result.Value / Times);

        var chances = expected.Split(", ").Select(chance => chance.Split(' ')).ToDictionary(chance => chance[0], chance => double.Parse(chance[1]));
        // The sets must match exactly: even a single unexpected result fails.
        Assert.Equal(chances.Keys.Order(), results.Keys.Order());
        Assert.All(chances, chance => Assert.InRange(results[chance.Key], chance.Value - 5, chance.Value + 5));
        // There is only method 0, and an unknown method gives null instead of waste.
        Assert.Null(cook.GetCookResult(1, Things(things), dice));
    }

    /// <summary>
    /// An empty text gives an empty list, which is how "=X" becomes a recipe without materials.
    /// </summary>
    private static List<ItemData> Things(string letters) => [.. letters.Select(letter => new ItemData(0, 0, 0, letter))];
}
