using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tool that works where it is held: it waters, brushes, cures, finds. It does so only in a child's hand.</summary>
public class Item_AbilityTool : HandheldItem
{
    [Required] public AbilityPoint abilityPoint = null!;

    /// <summary>What is seen, heard and played when it has done something.</summary>
    public ParticleEffect? abilityEffect;
    public Sound? abilityShotSound;
    public string abilityAnimationState = "idle";

    /// <summary>It rests for so many seconds after each use. Held still it works again and again, once a rest.</summary>
    public float abilityCooldown;

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(abilityPoint.OnAbilityWork, ShowWork);
    }

    protected override void RefreshWorkingEnd() => abilityPoint.abilityCollider.Enabled = IsInHand && IsDragging && !IsInvoking(RefreshWorkingEnd);

    private void ShowWork(AbilityType ability)
    {
        anim?.Play(abilityAnimationState);
        PlayEffect(abilityEffect, loop: false);
        PlayShotSound(abilityShotSound);
        if (abilityCooldown > 0)
        {
            Invoke(RefreshWorkingEnd, abilityCooldown);
            RefreshWorkingEnd();
        }
    }
}
