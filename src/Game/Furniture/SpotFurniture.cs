using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects and sounds of furniture: those that loop while it is used, and those that play when a guest has settled.</summary>
public readonly record struct UsageEffects(ParticleEffect? LoopEffect, Sound? LoopSound, ParticleEffect? ShotEffect, Sound? ShotSound);

/// <summary>Furniture that is built around a spot: a chair, a bed, a table. The spot does the work.</summary>
public abstract class SpotFurniture : Furniture
{
    protected abstract HoldingSpot Spot { get; }

    protected abstract UsageEffects Effects { get; }

    /// <summary>Called when the spot has taken in a guest, which can also be an item.</summary>
    protected virtual void OnAdd(DraggableObject guest)
    {
    }

    protected virtual void OnRemove(DraggableObject guest)
    {
    }

    /// <summary>Called when a guest has moved to its place, but not if it was placed there at once.</summary>
    protected virtual void OnSettle(DraggableObject guest)
    {
    }

    // Not just while it is enabled, because guests also leave while the area is hidden.
    protected override void OnObjectAwake()
    {
        Spot.OnAddChild.Add(HandleAdd);
        Spot.OnRemoveChild.Add(HandleRemove);
        Spot.OnOrganizeChildComplete.Add(HandleSettle);
    }

    private void HandleAdd(DraggableObject guest, bool playAnimate)
    {
        OnAdd(guest);
        if (Spot.ChildObjects.Count == 1)
        {
            SetLoop(Effects.LoopEffect, Effects.LoopSound, isOn: true);
        }
    }

    private void HandleRemove(DraggableObject guest, bool playAnimate)
    {
        OnRemove(guest);
        if (Spot.ChildObjects.Count == 0)
        {
            SetLoop(Effects.LoopEffect, Effects.LoopSound, isOn: false);
        }
    }

    private void HandleSettle(DraggableObject guest, bool playAnimate)
    {
        if (playAnimate)
        {
            OnSettle(guest);
            PlayShotEffect(Effects.ShotEffect, Spot.GetChildParent().Position);
            PlayShotSound(Effects.ShotSound);
        }
    }
}
