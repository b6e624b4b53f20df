using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A tool that works where it is held: it waters, brushes, cures, finds. It does so only in a child's hand.</summary>
public class Item_AbilityTool : HandheldItem
{
    private const float LookTime = 0.1f;

    [Required] public AbilityPoint abilityPoint = null!;

    /// <summary>What is seen, heard and played when it has done something.</summary>
    public ParticleEffect? abilityEffect;
    public Sound? abilityShotSound;
    public string abilityAnimationState = "idle";

    /// <summary>It rests for so many seconds after each use. Held still it works again and again, once a rest.</summary>
    public float abilityCooldown;

    /// <summary>It also works on what it falls onto: a child lets go of it too early.</summary>
    public bool worksWhereItFalls;

    protected override void InitItem()
    {
        base.InitItem();
        WhileEnabled(abilityPoint.OnAbilityWork, ShowWork);
    }

    protected override void RefreshWorkingEnd() => abilityPoint.abilityCollider.Enabled = IsInHand && IsDragging && !IsInvoking(EndRest);

    protected override void OnFallen()
    {
        base.OnFallen();
        WorkWhereItLies();
    }

    private void WorkWhereItLies()
    {
        if (worksWhereItFalls)
        {
            abilityPoint.abilityCollider.Enabled = true;
            Invoke(RefreshWorkingEnd, LookTime);
        }
    }

    private void ShowWork(AbilityType ability)
    {
        anim?.Play(abilityAnimationState);
        PlayEffect(abilityEffect, loop: false);
        PlayShotSound(abilityShotSound);
        if (abilityCooldown > 0)
        {
            Invoke(EndRest, abilityCooldown);
            RefreshWorkingEnd();
        }
    }

    /// <summary>It may have been put down meanwhile, right where the next thing waits.</summary>
    private void EndRest()
    {
        RefreshWorkingEnd();
        if (!IsTouching && DraggableMode == DraggableMode.Normal)
        {
            WorkWhereItLies();
        }
    }
}
