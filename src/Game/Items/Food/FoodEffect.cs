using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What some foods do to the character who eats them.</summary>
public sealed class FoodEffect
{
    /// <summary>In percent. If a food has several effects, one of them always happens, and this is its weight.</summary>
    public float foodEffectChance = 100;
    public List<FoodAction> actions = [];
    public List<FoodData> foods = [];
}

public sealed class FoodAction
{
    public FoodActionType type;
    public CharacterStatus statusEffect;
    public Emotion emotion;

    /// <summary>Whether the emotion also plays its sound and effect.</summary>
    public bool boolValue;

    /// <summary>The key of the lasting effect.</summary>
    public string stringValue = "";

    /// <summary>Seconds that fire or frost lasts.</summary>
    [Alias("seconds")] public float floatValue;
    [Alias("effect")] public TemplateRef? effectReference;
    [Alias("sound")] public Sound? soundReference;
}

public enum FoodActionType
{
    None,
    SetStatus,
    Detoxify,
    EmotionDisplay,
    AddEnchanceEffect,
    PlayShotEffect,
    PlayShotSound,
}
