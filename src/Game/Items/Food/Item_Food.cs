using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Food that people and animals eat in one go. Some of it affects them a moment later.</summary>
public sealed class Item_Food : Item
{
    /// <summary>Seconds from eating until the food has its effect.</summary>
    private const float DigestionTime = 2.5f;

    /// <summary>The sound of drinking it. If not set, it is chewed and leaves crumbs.</summary>
    public Sound? drinkShotSound;

    private bool isConsuming;

    public override bool IsDoingSomething => isConsuming || base.IsDoingSomething;

    /// <summary>Lets a character eat the item, which disappears at once.</summary>
    public void Consumed(Resident eater)
    {
        if (IsDoingSomething)
        {
            return;
        }
        isConsuming = true;
        LockMode();
        Object.SetActive(false);
        Stage.Tweens.Delay(DigestionTime, DelayedCall, () =>
        {
            isConsuming = false;
            if (eater.Exists() && eater.IsAffectedByFood)
            {
                var effect = Stage.Random.Draw(FoodConfig.EffectsOf(data.templateId), static effect => effect.foodEffectChance);
                effect?.actions.ForEach(action => Apply(action, eater));
            }
            Remove();
        });
    }

    /// <summary>The entry in the book's list of dishes.</summary>
    protected override CatalogueTarget? Discovery =>
        CatalogueTarget.Of(CatalogueKind.Food, FoodConfig.SpecialFoods.FindIndex(food => food.FoodData.PrefabId == data.templateId));

    protected override void StopDoingSomething()
    {
        base.StopDoingSomething();
        isConsuming = false;
    }

    private void Apply(FoodAction action, Resident eater)
    {
        var effect = action.effectReference?.Find<ParticleEffect>();
        switch (action.type)
        {
            case FoodActionType.SetStatus: eater.Ailments.Set(action.statusEffect, action.floatValue); break;
            case FoodActionType.Detoxify: eater.Ailments.Detoxify(); break;
            case FoodActionType.EmotionDisplay: eater.EmotionDisplay(action.emotion, action.boolValue); break;
            case FoodActionType.AddEnchanceEffect: eater.AddEnhanceEffect(action.stringValue, effect); break;
            case FoodActionType.PlayShotEffect: eater.PlayShotEffect(effect, eater.Axis); break;
            case FoodActionType.PlayShotSound: eater.PlayShotSound(action.soundReference); break;
        }
    }
}
