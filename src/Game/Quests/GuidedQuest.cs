using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A quest of several steps, which begins at a certain place of its area and ends with a celebration.</summary>
public abstract class GuidedQuest : QuestManager
{
    /// <summary>Where in the area it takes place: 0 is its left edge, 1 its right.</summary>
    public float targetAreaSection;
    public ParticleEffect? questCompleteEffect;
    public Sound? questCompleteShotSound;
    public ParticleEffect? surpriseShotEffect;
    public Sound? surpriseShotSound;

    /// <summary>Everybody sees that it is done.</summary>
    protected IEnumerator<Wait> Celebrate(int step, float seconds)
    {
        if (questCompleteEffect is not null)
        {
            questCompleteEffect.Object.SetParent(QuestArea.EffectParent); // it rains on when the quest is gone
            questCompleteEffect.Position = questCompleteEffect.Position with { X = Stage.Camera!.Position.X };
        }
        PlayEffect(questCompleteEffect, loop: false);
        PlayShotSound(questCompleteShotSound);
        yield return Wait.Seconds(seconds);
        Finish(step);
    }

    /// <summary>Something appears there out of thin air.</summary>
    protected void Surprise(Vector3 place)
    {
        PlayShotEffect(surpriseShotEffect, place);
        PlayShotSound(surpriseShotSound);
    }

    protected Item Spawn(ItemData data, Vector3 place) =>
        Stage.SpawnFromPool(ItemConfig.Prefab.GetPrefab(data)!.Find<Item>()!, QuestArea.DraggableObjectParent, place, 0);

    /// <summary>Something grows out of thin air, and everybody marvels.</summary>
    protected void ShowUp(Item thing, SceneObject point)
    {
        Grow(thing, point);
        Surprise(thing.Position);
    }

    /// <summary>It is there again, also if it was used up before.</summary>
    protected void Grow(Item thing, SceneObject point) =>
        thing.GrowAgain(QuestArea.DraggableObjectParent, point.Position + new Vector3(0, thing.GetBottomExtents(false), 0));

    /// <summary>Leaves a present in the area, which stays there when the quest goes.</summary>
    protected void Leave(RewardSpot present)
    {
        present.Object.SetParent(QuestArea.EnvironmentParent);
        present.Object.SetActive(true);
        Surprise(present.Position + new Vector3(0, -50, -1));
    }

    /// <summary>Whoever helped belongs to the player from now on.</summary>
    protected static bool Win(DraggableObject friend)
    {
        World.Authentication(friend);
        if (!World.IsAuthentication(friend) || friend.Target is not { Unlock: { } record })
        {
            return false;
        }
        record.Win();
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        return true;
    }
}
