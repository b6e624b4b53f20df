using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How the machines prepare food: the stove bakes, the juicer crushes.</summary>
public enum CookMethod
{
    Bake,
    Crush,
}

/// <summary>The foods that the book collects, the foods that the dock offers, the recipes, and the effects of eating.</summary>
public sealed class FoodConfig : Configuration<FoodConfig>
{
    public List<SpecialFoodConfig> specialFoods = [];
    public List<StarterFoodConfig> starterFoods = [];
    public CookConfig cook = new();

    /// <summary>Effects by the number of the food that has them.</summary>
    private ILookup<int, FoodEffect> effects = Array.Empty<FoodEffect>().ToLookup(_ => 0);

    public static List<SpecialFoodConfig> SpecialFoods => Instance.specialFoods;
    public static List<StarterFoodConfig> StarterFoods => Instance.starterFoods;
    public static CookConfig Cook => Instance.cook;

    /// <summary>The effects that a food can have on the character who eats it.</summary>
    public static IReadOnlyList<FoodEffect> EffectsOf(int food) => [.. Instance.effects[food]];

    private protected override void Complete(RecordReader reader)
    {
        if (reader.Content.Find("config/FoodEffects") is { } table)
        {
            effects = reader.ReadTable<FoodEffect>(table).Values
                .SelectMany(effect => effect.foods, (effect, food) => (effect, food.PrefabId))
                .ToLookup(pair => pair.PrefabId, pair => pair.effect);
        }
    }

    /// <summary>A food that the player can discover. Saved games identify it by its index in the list.</summary>
    public sealed class SpecialFoodConfig
    {
        [Main] public FoodData FoodData { get; init; } = new();
    }

    public sealed class StarterFoodConfig
    {
        [Main] public FoodData FoodData { get; init; } = new();
    }
}
