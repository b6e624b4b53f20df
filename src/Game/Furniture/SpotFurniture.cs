using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is seen and heard of furniture as long as it is used, and whenever somebody or something has come to its place.</summary>
public readonly record struct UseShow(ParticleEffect? LoopEffect, Sound? LoopSound, ParticleEffect? ShotEffect, Sound? ShotSound);

/// <summary>Furniture around a spot: a chair, a bed, a table. The spot does the work.</summary>
public abstract class SpotFurniture : Furniture
{
    protected abstract HoldingSpot Spot { get; }

    protected abstract UseShow Show { get; }

    /// <summary>Somebody or something was taken in.</summary>
    protected virtual void OnAdd(DraggableObject guest)
    {
    }

    protected virtual void OnRemove(DraggableObject guest)
    {
    }

    /// <summary>It has come to its place, before the eyes of the child.</summary>
    protected virtual void OnSettle(DraggableObject guest)
    {
    }

    // Also while it is hidden: a room lets go of its guests then, too.
    protected override void OnObjectAwake()
    {
        Spot.OnAddChild.Add(Begin);
        Spot.OnRemoveChild.Add(End);
        Spot.OnOrganizeChildComplete.Add(Welcome);
    }

    private void Begin(DraggableObject guest, bool playAnimate)
    {
        OnAdd(guest);
        if (Spot.ChildObjects.Count == 1)
        {
            PlayEffect(Show.LoopEffect, loop: true);
            PlaySound(Show.LoopSound, loop: true);
        }
    }

    private void End(DraggableObject guest, bool playAnimate)
    {
        OnRemove(guest);
        if (Spot.ChildObjects.Count == 0)
        {
            StopEffect(Show.LoopEffect, clear: false);
            StopSound();
        }
    }

    private void Welcome(DraggableObject guest, bool playAnimate)
    {
        if (playAnimate)
        {
            OnSettle(guest);
            PlayShotEffect(Show.ShotEffect, Spot.GetChildParent().Position);
            PlayShotSound(Show.ShotSound);
        }
    }
}
