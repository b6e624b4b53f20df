using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The recipes of the cooking machines.</summary>
public sealed class CookConfig
{
    [KeyedBy(typeof(CookMethod))] public List<MethodConfig> Methods { get; init; } = [];

    /// <summary>
    /// Returns the result of the largest recipe whose ingredients are all there. One surplus item is tolerated in 75 percent of cases. If
    /// no recipe fits, returns the method's waste.
    /// </summary>
    public ItemData? GetCookResult(int method, List<ItemData> items, Dice dice)
    {
        if (method < 0 || method >= Methods.Count)
        {
            return null;
        }
        RecipeConfig? best = null;
        foreach (var recipe in Methods[method].Recipes.Where(recipe => Fits(recipe, items, dice)))
        {
            int more = recipe.MaterialsData.Count - (best?.MaterialsData.Count ?? 0);
            if (more > 0 || (more == 0 && dice.Happens(50)))
            {
                best = recipe;
            }
        }
        return best is null ? Methods[method].WasteData : new((int)ItemType.Food, 0, 0, best.ResultData.PrefabId);
    }

    /// <summary>Finds the method and the recipe that make a food. The recipe is null if there is none.</summary>
    public (CookMethod Method, RecipeConfig? Recipe) FindRecipe(FoodData food) =>
        Enum.GetValues<CookMethod>()
            .Select(method => (Method: method, Recipe: Methods[(int)method].Recipes.Find(recipe => recipe.ResultData == food)))
            .FirstOrDefault(static found => found.Recipe is not null);

    private static bool Fits(RecipeConfig recipe, List<ItemData> items, Dice dice)
    {
        var missing = recipe.MaterialsData.ToList();
        int extra = items.Count(item => !missing.Remove(item));
        return missing.Count == 0 && recipe.MaterialsData.Count > 0 && (extra == 0 || (extra == 1 && dice.Happens(75)));
    }

    public sealed class MethodConfig
    {
        public List<RecipeConfig> Recipes { get; init; } = [];
        public ItemData WasteData { get; init; } = new();
    }

    public sealed class RecipeConfig
    {
        /// <summary>The ingredients. One that is needed twice is listed twice.</summary>
        public List<ItemData> MaterialsData { get; init; } = [];
        public FoodData ResultData { get; init; } = new();
    }
}
