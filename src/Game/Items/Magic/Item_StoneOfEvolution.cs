/*
 * Lights up a carried stone while it has an animal that accepts it as its target. HandheldItem
 * calls RefreshActivePart, which turns the detector on only while the stone is in use, and the
 * detector's enter and exit events set and clear the target. SetTarget changes target and glow
 * together, so they stay in step.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stone that evolves or reverts animals. It glows over an animal that it suits; dropping it there uses it.</summary>
public sealed class Item_StoneOfEvolution : HandheldItem
{
    /// <summary>Detects animals below the stone.</summary>
    [Required] public Detector targetDetector = null!;
    public ParticleEffect? triggerLoopEffect;
    public Sound? triggerLoopSound;

    private Animal? target;

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(targetDetector.OnDetectorTriggerEnter, OnDetected);
        WhileEnabled(targetDetector.OnDetectorTriggerExit, OnLost);
    }

    protected override void OnObjectTouchEnd()
    {
        // Cleared before the base call switches the detector off, so the glow ends without waiting
        // for an exit event.
        SetTarget(null);
        base.OnObjectTouchEnd();
    }

    protected override void RefreshActivePart() => targetDetector.detectorCollider.Enabled = IsInUse;

    private void OnDetected(Collider collider)
    {
        // The first suitable animal stays the target; others that enter meanwhile are ignored.
        if (target is null && IsTouching && !IsOnDisplay && collider.Object.Get<Animal>() is { } animal
            && (animal.VerifyEvolutionStone(this) || animal.VerifyRollbackStone(this)))
        {
            SetTarget(animal);
        }
    }

    private void OnLost(Collider collider)
    {
        if (collider.Object == target?.Object)
        {
            SetTarget(null);
        }
    }

    private void SetTarget(Animal? animal)
    {
        target = animal;
        SetSpecialLook(new(LoopEffect: triggerLoopEffect, LoopSound: triggerLoopSound), animal is not null);
    }
}
