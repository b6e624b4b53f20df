using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What people and animals eat, whole and in one go. Some of it does something to them a little later.</summary>
public sealed class Item_Food : Item
{
    /// <summary>From the first bite until it does what it does.</summary>
    private const float DigestionTime = 2.5f;

    /// <summary>So much of its height it is held lower than the mouth: who munches is seen to munch, and a glass is drunk from its rim.</summary>
    private const float BelowMouth = 0.3f;

    /// <summary>What is seen of it while it is eaten: it comes to the mouth, and there is less of it with each bite.</summary>
    public ParticleEffect? bites;

    /// <summary>What is heard of whoever drinks it. All else is munched, and leaves crumbs.</summary>
    public Sound? drinkShotSound;

    private bool isConsuming;

    private Picture? Bitten => sprite.picture?.Beside("_Bitten");

    public override bool IsDoingSomething => isConsuming || base.IsDoingSomething;

    /// <summary>Somebody eats it. It is gone at once, but for the eye.</summary>
    public void Consumed(Resident eater)
    {
        if (IsDoingSomething)
        {
            return;
        }
        isConsuming = true;
        ShowBites(eater.Points.mouth);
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

    /// <summary>Whoever picks it up may be about to feed somebody: then the bitten one has to be there at once.</summary>
    protected override void OnObjectDragStart()
    {
        base.OnObjectDragStart();
        Bitten?.Page.Prepare();
    }

    private void ShowBites(SceneObject? mouth)
    {
        if (!bites.Exists() || mouth is null || sprite.picture is not { } whole)
        {
            return;
        }
        var from = sprite.Object.Position with { Z = mouth.Position.Z };
        float size = MathF.Abs(sprite.Object.Scale.Y);
        var way = (mouth.Position - from).AsVector2() - new Vector2(0, whole.Bounds.Size.Y * size * BelowMouth);
        var seen = Stage.SpawnFromPool(bites, mouth, from, 0);
        var rest = Bitten ?? whole;
        seen.pictures = [whole, rest, rest]; // the first bite comes soon
        seen.size = new(size);
        seen.spin = new(bites.spin.Most * (mouth.Scale.X < 0 ? -1 : 1)); // a glass tips towards the face
        seen.speed = new(way.Length() * seen.drag);
        seen.direction = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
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
