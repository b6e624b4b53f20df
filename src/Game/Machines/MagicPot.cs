using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A cauldron that boils while its fire burns, and removes whatever is dropped into it.</summary>
public sealed class MagicPot : FixedObject
{
    /// <summary>The animator of the cauldron, with a parameter "isHeated".</summary>
    [Required] public Animator animator = null!;
    [Required] public KeepSpot keepSpot = null!;

    /// <summary>The fire.</summary>
    public PropLight? propLight;
    public ParticleEffect? heatedLoopEffect;
    public Sound? heatedLoopSound;
    public ParticleEffect? waterSplashShotEffect;
    public Sound? waterSplashShotSound;

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        keepSpot.OnOrganizeChildComplete.Add((thing, _) => Swallow(thing));
        if (propLight is not null)
        {
            propLight.OnSetLightState.Add(SetHeatState);
            SetHeatState(propLight.IsOn); // in case the fire was lit before
        }
    }

    private void SetHeatState(bool isHeated)
    {
        animator.SetBool("isHeated", isHeated);
        SetLoop(heatedLoopEffect, heatedLoopSound, isHeated);
    }

    private void Swallow(DraggableObject thing)
    {
        thing.Remove();
        PlayShotEffect(waterSplashShotEffect, keepSpot.GetChildParent().Position);
        PlayShotSound(waterSplashShotSound);
    }
}
