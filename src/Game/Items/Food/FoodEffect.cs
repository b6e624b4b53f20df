using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What some foods do to whoever has eaten them.</summary>
public sealed class FoodEffect
{
    /// <summary>In percent. Of a food that can do several things this is their weight: then it always does one of them.</summary>
    public float foodEffectChance = 100;
    public List<FoodAction> actions = [];
    public List<FoodData> foods = [];
}

/// <summary>One of the things that happen then.</summary>
public sealed class FoodAction
{
    public FoodActionType type;
    public CharacterStatus statusEffect;
    public Emotion emotion;

    /// <summary>The emotion is heard, and seen over the head.</summary>
    public bool boolValue;

    /// <summary>The key under which a lasting effect is attached.</summary>
    public string stringValue = "";

    /// <summary>So many seconds fire or frost lasts.</summary>
    [Written("seconds")] public float floatValue;
    [Written("effect")] public TemplateRef? effectReference;
    [Written("sound")] public Sound? soundReference;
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
