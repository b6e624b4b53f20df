using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What the machines make of the things that are put into them.</summary>
public sealed class CookConfig
{
    [KeyedBy(typeof(CookMethod))] public List<MethodConfig> Methods { get; init; } = [];

    /// <summary>
    /// The food that comes out: that of the largest recipe whose materials are all there. One thing too many
    /// is forgiven three times in four. When no recipe fits, it is the method's waste, the very same record.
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

    /// <summary>How a food is made, if a machine makes it.</summary>
    public (CookMethod Method, RecipeConfig? Recipe) FindRecipe(FoodData food) =>
        Enum.GetValues<CookMethod>()
            .Select(method => (method, Methods[(int)method].Recipes.Find(recipe => recipe.ResultData == food)))
            .FirstOrDefault(static found => found.Item2 is not null);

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
        /// <summary>One entry a thing: what is needed twice stands there twice.</summary>
        public List<ItemData> MaterialsData { get; init; } = [];
        public FoodData ResultData { get; init; } = new();
    }
}
