using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What people and animals eat, whole and in one go. Some of it does something to them a little later.</summary>
public sealed class Item_Food : Item
{
    /// <summary>From the first bite until it does what it does.</summary>
    private const float DigestionTime = 2.5f;

    /// <summary>What is heard of whoever drinks it. All else is munched, and leaves crumbs.</summary>
    public Sound? drinkShotSound;

    private bool isConsuming;

    public override bool IsDoingSomething => isConsuming || base.IsDoingSomething;

    /// <summary>Somebody eats it. It is gone at once.</summary>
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
            if (eater.Exists() && eater.FeelsFood)
            {
                Stage.Random.Draw(FoodConfig.EffectsOf(data.templateId), static effect => effect.foodEffectChance)?.actions.ForEach(action => Act(action, eater));
            }
            Remove();
        });
    }

    /// <summary>The book collects dishes of its own.</summary>
    protected override CatalogueTarget? Discovery =>
        CatalogueTarget.Of(CatalogueKind.Food, FoodConfig.SpecialFoods.FindIndex(food => food.FoodData.PrefabId == data.templateId));

    protected override void StopDoingSomething()
    {
        base.StopDoingSomething();
        isConsuming = false;
    }

    private void Act(FoodAction action, Resident eater)
    {
        switch (action.type)
        {
            case FoodActionType.SetStatus: eater.Ailments.Set(action.statusEffect, action.floatValue); break;
            case FoodActionType.Detoxify: eater.Ailments.Detoxify(); break;
            case FoodActionType.EmotionDisplay: eater.EmotionDisplay(action.emotion, action.boolValue); break;
            case FoodActionType.AddEnchanceEffect: eater.AddEnhanceEffect(action.stringValue, action.effectReference?.Find<ParticleEffect>()); break;
            case FoodActionType.PlayShotEffect: eater.PlayShotEffect(action.effectReference?.Find<ParticleEffect>(), eater.Axis); break;
            case FoodActionType.PlayShotSound: eater.PlayShotSound(action.soundReference); break;
        }
    }
}
