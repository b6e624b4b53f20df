using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps a thing ready in a spot. Whoever takes it away finds a new one there a moment later.</summary>
public sealed class Supply
{
    /// <summary>Nobody takes more than that in a day.</summary>
    private const int Endless = 1000;

    [Main] public ItemData spawnItemData = new();

    /// <summary>Seconds until the next one is there.</summary>
    public float spawnDelay = 1;

    /// <summary>It comes flying to its place.</summary>
    public bool spawnAnimation = true;

    /// <summary>Of those that were taken only so many may be about at once.</summary>
    public bool limitSpawn;
    public int maxSpawnItem = 10;

    /// <summary>Seen as long as one is ready.</summary>
    public SceneObject? spawnObject;
    public ParticleEffect? spawnEffect;
    public Sound? spawnShotSound;

    /// <summary>Those that were taken. Who brings one back and takes it again has taken one.</summary>
    private readonly HashSet<int> taken = [];

    private AreaObject? owner;
    private KeepSpot? spot;
    private Tween? next;

    private bool IsWanted => spot!.ChildObjects.Count == 0 && taken.Count < (limitSpawn ? maxSpawnItem : Endless);

    /// <param name="owner">Whose spot it is.</param>
    public void Begin(AreaObject owner, KeepSpot spot)
    {
        (this.owner, this.spot) = (owner, spot);
        spot.OnRemoveChild.Add((thing, _) => GiveAway(thing));
        spot.OnOrganizeChildComplete.Add((_, _) => Refresh());
        Spawn(playAnimate: false);
    }

    /// <summary>Sees to it that there soon is one, if there may be.</summary>
    public void Refresh()
    {
        spawnObject?.SetActive(spot!.ChildObjects.Count > 0);
        if (IsWanted && next is not { IsRunning: true })
        {
            next = owner!.Stage.Tweens.Delay(spawnDelay, owner.DelayedCall, () => Spawn(playAnimate: true));
        }
    }

    private void Spawn(bool playAnimate)
    {
        if (!IsWanted || ItemConfig.Prefab.GetPrefab(spawnItemData)?.Find<Item>() is not { } template)
        {
            return;
        }
        spot!.AddChild(owner!.BringOut(template, spot.GetChildParent().Position, playAnimate), playAnimate && spawnAnimation);
        if (playAnimate)
        {
            owner.PlayEffect(spawnEffect, loop: false);
            owner.PlayShotSound(spawnShotSound);
        }
    }

    private void GiveAway(DraggableObject thing)
    {
        // What vanishes on the shelf was never taken.
        if (!thing.IsRemoving && taken.Add(thing.Object.Id) && limitSpawn)
        {
            thing.OnRemove.Add(Forget);
        }
        Refresh();
    }

    private void Forget(DraggableObject thing)
    {
        thing.OnRemove.Remove(Forget);
        taken.Remove(thing.Object.Id);
        if (owner.Exists())
        {
            Refresh();
        }
    }
}
