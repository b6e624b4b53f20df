using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A quest of several steps, which begins at a certain place of its area and ends with a celebration.</summary>
public abstract class GuidedQuest : QuestManager
{
    /// <summary>Where in the area the quest takes place: 0 is the left edge, 1 the right.</summary>
    public float targetAreaSection;
    public ParticleEffect? questCompleteEffect;
    public Sound? questCompleteShotSound;
    public ParticleEffect? surpriseShotEffect;
    public Sound? surpriseShotSound;

    /// <summary>Plays the final celebration, then completes the step.</summary>
    protected IEnumerator<Wait> Celebrate(int step, float seconds)
    {
        if (questCompleteEffect is not null)
        {
            questCompleteEffect.Object.SetParent(QuestArea.EffectParent); // it continues after the quest is destroyed
            questCompleteEffect.Position = questCompleteEffect.Position with { X = Stage.Camera!.Position.X };
        }
        PlayEffect(questCompleteEffect, loop: false);
        PlayShotSound(questCompleteShotSound);
        yield return Wait.Seconds(seconds);
        Finish(step);
    }

    /// <summary>Plays the effect for something that suddenly appears.</summary>
    protected void Surprise(Vector3 place)
    {
        PlayShotEffect(surpriseShotEffect, place);
        PlayShotSound(surpriseShotSound);
    }

    protected Item Spawn(ItemData data, Vector3 place) =>
        Stage.SpawnFromPool(ItemConfig.Prefab.GetPrefab(data)!.Find<Item>()!, QuestArea.DraggableObjectParent, place, 0);

    /// <summary>Makes an item appear with an effect.</summary>
    protected void MakeAppear(Item thing, SceneObject point)
    {
        PlaceItem(thing, point);
        Surprise(thing.Position);
    }

    /// <summary>Makes an item appear, even if it was used up before.</summary>
    protected void PlaceItem(Item thing, SceneObject point) =>
        thing.Reappear(QuestArea.DraggableObjectParent, point.Position + new Vector3(0, thing.GetBottomExtents(false), 0));

    /// <summary>Leaves a gift in the area, which stays there after the quest is destroyed.</summary>
    protected void LeaveGift(RewardSpot gift)
    {
        gift.Object.SetParent(QuestArea.EnvironmentParent);
        gift.Object.SetActive(true);
        Surprise(gift.Position + new Vector3(0, -50, -1));
    }

    /// <summary>Unlocks a character or an item of the quest for the player, unless another object is registered for the same entry.</summary>
    protected static void Unlock(DraggableObject thing)
    {
        World.Authentication(thing);
        if (World.IsAuthentication(thing) && thing.Target is { UnlockRecord: { } record })
        {
            record.Unlock();
            GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        }
    }
}
