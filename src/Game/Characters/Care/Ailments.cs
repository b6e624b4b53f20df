using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What a character suffers from, and the cures. Burned and frozen exclude each other, and so do poisoned and sick. The first two pass by
/// themselves.
/// </summary>
public sealed class Ailments(Resident resident)
{
    /// <summary>Seconds that a cure takes.</summary>
    private const float CureTime = 1;

    /// <summary>Seconds between two tries to cure a busy character.</summary>
    private const float RetryDelay = 0.1f;

    private static readonly Ailment[] All =
    [
        new(CharacterStatus.Burned, "isBurnedStatus", Opposite: CharacterStatus.Frozen, Shot.Burned, Shot.Extinguish, PassesByItself: true),
        new(CharacterStatus.Frozen, "isFrozenStatus", Opposite: CharacterStatus.Burned, Shot.Frozen, Shot.Defrost, PassesByItself: true),
        new(CharacterStatus.Poisoned, "isPoisonedStatus", Opposite: CharacterStatus.Sick, Shot.Poisoned, Shot.Detoxify),
        new(CharacterStatus.Sick, "isSickStatus", Opposite: CharacterStatus.Poisoned, Shot.Sick, Shot.Heal),
    ];

    private readonly bool[] active = new bool[All.Length];

    public bool IsBurnedStatus => Has(CharacterStatus.Burned);
    public bool IsFrozenStatus => Has(CharacterStatus.Frozen);
    public bool IsPoisonedStatus => Has(CharacterStatus.Poisoned);
    public bool IsSickStatus => Has(CharacterStatus.Sick);

    /// <summary>Whether the character suffers from nothing.</summary>
    public bool IsWell => !active.Contains(true);

    /// <summary>Whether the character can't move, and so can't eat or be dressed either.</summary>
    public bool IsHelpless => IsBurnedStatus || IsFrozenStatus;

    public bool Has(CharacterStatus status) => active[(int)status];

    /// <summary>Makes the character suffer from something.</summary>
    /// <param name="duration">Seconds until burns or frost pass. The others need a cure.</param>
    public void Set(CharacterStatus status, float duration = 0)
    {
        var ailment = All[(int)status];
        active[(int)status] = true; // before the opposite ends, or the thought bubble would appear in between
        if (Has(ailment.Opposite))
        {
            Clear(ailment.Opposite);
        }
        var effect = EffectOf(status);
        resident.AddEnhanceEffect(effect.EnhanceEffectKey, effect.EnhanceEffect?.Find<ParticleEffect>(), resident.Belly);
        resident.Show(ailment.StartShot);
        if (ailment.PassesByItself)
        {
            TimerOf(ailment).Start(duration, () => Clear(status));
        }
        Refresh();
    }

    public void Clear(CharacterStatus status)
    {
        active[(int)status] = false;
        resident.RemoveEnhanceEffect(EffectOf(status).EnhanceEffectKey);
        TimerOf(All[(int)status]).Stop();
        Refresh();
    }

    internal void ClearAll() => Array.ForEach(All, ailment => Clear(ailment.Status));

    /// <summary>Cures burns. Water does this.</summary>
    public void Extinguish() => Cure(CharacterStatus.Burned);

    /// <summary>Thaws a frozen character. Fire does this.</summary>
    public void Defrost() => Cure(CharacterStatus.Frozen);

    /// <summary>Cures poisoning. An antidote does this.</summary>
    public void Detoxify() => Cure(CharacterStatus.Poisoned);

    /// <summary>Cures sickness. The magic needle does this.</summary>
    public void Heal() => Cure(CharacterStatus.Sick);

    internal void StopTimers()
    {
        foreach (var ailment in All)
        {
            TimerOf(ailment).Stop();
        }
    }

    /// <summary>Starts a cure. It waits while the character is busy, because the antidote is already used up.</summary>
    private void Cure(CharacterStatus status)
    {
        if (!Has(status))
        {
            return;
        }
        if (resident.IsDoingSomething)
        {
            resident.Stage.Tweens.Delay(RetryDelay, resident.DelayedCall, () => Cure(status));
            return;
        }
        resident.Show(All[(int)status].CureShot);
        resident.Care.Begin(CureTime, () =>
        {
            Clear(status);
            resident.EmotionDisplay(Emotion.Happy, true);
            resident.GiveReward(RewardFor(status));
            resident.OnCured(status);
        });
    }

    private void Refresh()
    {
        foreach (var ailment in All)
        {
            resident.SetBool(ailment.Parameter, Has(ailment.Status));
        }
        resident.Mind.SetWant(Want.None);
    }

    private Countdown TimerOf(Ailment ailment) => new(resident, ailment.Parameter);

    private StatusEffect EffectOf(CharacterStatus status) => status switch
    {
        CharacterStatus.Burned => resident.StatusConfig.Burned,
        CharacterStatus.Frozen => resident.StatusConfig.Frozen,
        CharacterStatus.Poisoned => resident.StatusConfig.Poisoned,
        _ => resident.StatusConfig.Sick,
    };

    private Reward RewardFor(CharacterStatus status) => status switch
    {
        CharacterStatus.Burned => resident.CareConfig.Extinguish,
        CharacterStatus.Frozen => resident.CareConfig.Defrost,
        CharacterStatus.Poisoned => resident.CareConfig.Detoxify,
        _ => resident.CareConfig.Heal,
    };

    /// <param name="Parameter">The animator parameter that shows it.</param>
    private sealed record Ailment(
        CharacterStatus Status, string Parameter, CharacterStatus Opposite, Shot StartShot, Shot CureShot, bool PassesByItself = false);
}
