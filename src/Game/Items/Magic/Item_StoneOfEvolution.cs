using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Animals grow by it, or become small again. It glows over whoever it is for; he does the rest.</summary>
public sealed class Item_StoneOfEvolution : HandheldItem
{
    /// <summary>Feels the animals below it.</summary>
    [Required] public Detector targetDetector = null!;
    public ParticleEffect? triggerLoopEffect;
    public Sound? triggerLoopSound;

    private Animal? target;

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(targetDetector.OnDetectorTriggerEnter, Meet);
        WhileEnabled(targetDetector.OnDetectorTriggerExit, Leave);
    }

    protected override void OnObjectTouchEnd()
    {
        SetTarget(null);
        base.OnObjectTouchEnd();
    }

    protected override void RefreshWorkingEnd() => targetDetector.detectorCollider.Enabled = IsInHand;

    private void Meet(Collider met)
    {
        if (target is null && IsTouching && !IsOnDisplay && met.Object.Get<Animal>() is { } animal
            && (animal.VerifyEvolutionStone(this) || animal.VerifyRollbackStone(this)))
        {
            SetTarget(animal);
        }
    }

    private void Leave(Collider left)
    {
        if (left.Object == target?.Object)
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
