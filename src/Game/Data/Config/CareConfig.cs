namespace Marigold.Game;

/// <summary>Money earned for helping a character: a random amount between the two limits, both inclusive.</summary>
public class Reward
{
    public Currency RewardCurrencyType { get; init; } = Currency.Heart;
    public (int Min, int Max) RewardValue { get; init; } = (1, 1);
}

/// <summary>Settings shared by people and animals: icons, rewards for cures, favourite and hated foods, droppings.</summary>
public sealed class CareConfig : IconConfig
{
    public Reward Extinguish { get; init; } = new();
    public Reward Defrost { get; init; } = new();
    public Reward Detoxify { get; init; } = new();
    public Reward Heal { get; init; } = new();

    /// <summary>The favourite foods of characters who have none of their own.</summary>
    public List<FoodData> FavFoodsData { get; init; } = [new(), new(), new()];
    public List<FoodData> HateFoodsData { get; init; } = [];
    public ItemData PooData { get; init; } = new();
}

/// <summary>The effect that shows on a character while a status lasts, and the key under which it is attached.</summary>
public sealed class StatusEffect
{
    public string EnhanceEffectKey { get; init; } = "";
    public TemplateRef? EnhanceEffect { get; init; }
}

public sealed class StatusConfig
{
    public StatusEffect Burned { get; init; } = new() { EnhanceEffectKey = "BurnedStatus" };
    public StatusEffect Frozen { get; init; } = new() { EnhanceEffectKey = "FrozenStatus" };
    public StatusEffect Poisoned { get; init; } = new() { EnhanceEffectKey = "PoisonedStatus" };
    public StatusEffect Sick { get; init; } = new() { EnhanceEffectKey = "SickStatus" };
}
