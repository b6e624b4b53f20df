using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The machines that make food: the stove bakes, the juicer crushes.</summary>
public enum CookMethod
{
    Bake,
    Crush,
}

/// <summary>Which foods the book collects, which the dock offers, and what becomes of them in the machines.</summary>
public sealed class FoodConfig : Configuration<FoodConfig>
{
    public List<SpecialFoodConfig> specialFoods = [];
    public List<StarterFoodConfig> starterFoods = [];
    public CookConfig cook = new();

    /// <summary>By the food that has them.</summary>
    private ILookup<int, FoodEffect> effects = Array.Empty<FoodEffect>().ToLookup(_ => 0);

    public static List<SpecialFoodConfig> SpecialFoods => Instance.specialFoods;
    public static List<StarterFoodConfig> StarterFoods => Instance.starterFoods;
    public static CookConfig Cook => Instance.cook;

    /// <summary>What a food can do to whoever eats it.</summary>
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

    /// <summary>A food to be discovered. Its place in the list is the number that saved games keep.</summary>
    public sealed class SpecialFoodConfig
    {
        [Main] public FoodData FoodData { get; init; } = new();
    }

    public sealed class StarterFoodConfig
    {
        [Main] public FoodData FoodData { get; init; } = new();
    }
}
