using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tool with one ability, such as watering, brushing, healing or magnifying.</summary>
public class Item_AbilityTool : HandheldItem
{
    [Required] public AbilityPoint abilityPoint = null!;

    /// <summary>Effect, sound and animation played when the tool has had an effect.</summary>
    public ParticleEffect? abilityEffect;
    public Sound? abilityShotSound;
    public string abilityAnimationState = "idle";

    /// <summary>Seconds between two uses, also while the tool is held still.</summary>
    public float abilityCooldown;

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(abilityPoint.OnAbilityWork, ShowWork);
    }

    protected override void RefreshActivePart() =>
        abilityPoint.abilityCollider.Enabled = IsInUse && IsDragging && !IsInvoking(RefreshActivePart);

    private void ShowWork(AbilityType ability)
    {
        anim?.Play(abilityAnimationState);
        PlayEffect(abilityEffect, loop: false);
        PlayShotSound(abilityShotSound);
        if (abilityCooldown > 0)
        {
            Invoke(RefreshActivePart, abilityCooldown);
            RefreshActivePart();
        }
    }
}
