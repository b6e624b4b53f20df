using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps an item ready in a spot. When it is taken away, a new one appears a moment later.</summary>
public sealed class Supply
{
    /// <summary>Stands for no limit, as no player takes this many items in a day.</summary>
    private const int Unlimited = 1000;

    [Main] public ItemData spawnItemData = new();

    /// <summary>Seconds until the next item appears.</summary>
    public float spawnDelay = 1;

    /// <summary>Whether new items glide to their place.</summary>
    public bool spawnAnimation = true;

    /// <summary>Whether there is a limit to how many of the taken items can exist at once.</summary>
    public bool limitSpawn;
    public int maxSpawnItem = 10;

    /// <summary>Visible while an item is ready.</summary>
    public SceneObject? spawnObject;
    public ParticleEffect? spawnEffect;
    public Sound? spawnShotSound;

    /// <summary>Object ids of the taken items. An item that is put back and taken again still counts once.</summary>
    private readonly HashSet<int> taken = [];

    private AreaObject? owner;
    private KeepSpot? spot;
    private Tween? nextSpawn;

    private bool NeedsItem => spot!.ChildObjects.Count == 0 && taken.Count < (limitSpawn ? maxSpawnItem : Unlimited);

    /// <param name="owner">The object to which the spot belongs.</param>
    public void Begin(AreaObject owner, KeepSpot spot)
    {
        (this.owner, this.spot) = (owner, spot);
        spot.OnRemoveChild.Add((thing, _) => OnTaken(thing));
        spot.OnOrganizeChildComplete.Add((_, _) => Refresh());
        Spawn(playAnimate: false);
    }

    /// <summary>Schedules a new item if one is missing, and shows whether one is ready.</summary>
    public void Refresh()
    {
        spawnObject?.SetActive(spot!.ChildObjects.Count > 0);
        if (NeedsItem && nextSpawn is not { IsRunning: true })
        {
            nextSpawn = owner!.Stage.Tweens.Delay(spawnDelay, owner.DelayedCall, () => Spawn(playAnimate: true));
        }
    }

    private void Spawn(bool playAnimate)
    {
        if (!NeedsItem || ItemConfig.Prefab.GetPrefab(spawnItemData)?.Find<Item>() is not { } template)
        {
            return;
        }
        spot!.AddChild(owner!.Spawn(template, spot.GetChildParent().Position, playAnimate), playAnimate && spawnAnimation);
        if (playAnimate)
        {
            owner.PlayEffect(spawnEffect, loop: false);
            owner.PlayShotSound(spawnShotSound);
        }
    }

    private void OnTaken(DraggableObject thing)
    {
        // Items that disappeared in their spot don't count, nor do other items that the player had put there.
        bool isOwn = thing is Item item && item.data.ToItemData() == spawnItemData;
        if (isOwn && !thing.IsRemoving && taken.Add(thing.Object.Id) && limitSpawn)
        {
            thing.OnRemove.Add(OnTakenRemoved);
        }
        Refresh();
    }

    private void OnTakenRemoved(DraggableObject thing)
    {
        thing.OnRemove.Remove(OnTakenRemoved);
        taken.Remove(thing.Object.Id);
        if (owner.Exists())
        {
            Refresh();
        }
    }
}
