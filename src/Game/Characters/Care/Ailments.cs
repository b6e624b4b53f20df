using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What somebody suffers from, and the cures. Nobody burns and freezes at once, nor is anybody poisoned and sick; fire and frost pass by
/// themselves.
/// </summary>
public sealed class Ailments(Resident who)
{
    /// <summary>So long a cure takes.</summary>
    private const float CureTime = 1;

    private static readonly Ailment[] All =
    [
        new(CharacterStatus.Burned, "isBurnedStatus", Opposite: CharacterStatus.Frozen, Shot.Burned, Shot.Extinguish, Passes: true),
        new(CharacterStatus.Frozen, "isFrozenStatus", Opposite: CharacterStatus.Burned, Shot.Frozen, Shot.Defrost, Passes: true),
        new(CharacterStatus.Poisoned, "isPoisonedStatus", Opposite: CharacterStatus.Sick, Shot.Poisoned, Shot.Detoxify, Passes: false),
        new(CharacterStatus.Sick, "isSickStatus", Opposite: CharacterStatus.Poisoned, Shot.Sick, Shot.Heal, Passes: false),
    ];

    private readonly bool[] has = new bool[All.Length];

    public bool IsBurnedStatus => Has(CharacterStatus.Burned);
    public bool IsFrozenStatus => Has(CharacterStatus.Frozen);
    public bool IsPoisonedStatus => Has(CharacterStatus.Poisoned);
    public bool IsSickStatus => Has(CharacterStatus.Sick);

    /// <summary>Suffers from nothing.</summary>
    public bool IsWell => !has.Contains(true);

    /// <summary>Can't move: neither wears nor eats anything.</summary>
    public bool IsHelpless => IsBurnedStatus || IsFrozenStatus;

    public bool Has(CharacterStatus status) => has[(int)status];

    /// <summary>Begins to suffer from something; fire and frost pass after so many seconds.</summary>
    public void Set(CharacterStatus status, float duration = 0)
    {
        var ailment = All[(int)status];
        if (Has(ailment.Opposite))
        {
            Clear(ailment.Opposite);
        }
        has[(int)status] = true;
        var look = LookOf(status);
        who.AddEnhanceEffect(look.EnhanceEffectKey, look.EnhanceEffect?.Find<ParticleEffect>(), who.Belly);
        who.Show(ailment.Begins);
        if (ailment.Passes)
        {
            TimerOf(ailment).Start(duration, () => Clear(status));
        }
        Refresh();
    }

    public void Clear(CharacterStatus status)
    {
        has[(int)status] = false;
        who.RemoveEnhanceEffect(LookOf(status).EnhanceEffectKey);
        TimerOf(All[(int)status]).Stop();
        Refresh();
    }

    internal void ClearAll() => Array.ForEach(All, ailment => Clear(ailment.Status));

    /// <summary>With water.</summary>
    public void Extinguish() => Cure(CharacterStatus.Burned);

    /// <summary>With fire.</summary>
    public void Defrost() => Cure(CharacterStatus.Frozen);

    /// <summary>With an antidote.</summary>
    public void Detoxify() => Cure(CharacterStatus.Poisoned);

    /// <summary>With the magic needle.</summary>
    public void Heal() => Cure(CharacterStatus.Sick);

    internal void StopTimers()
    {
        foreach (var ailment in All)
        {
            TimerOf(ailment).Stop();
        }
    }

    /// <summary>Lets the body and the face show it.</summary>
    internal void RefreshAnimators()
    {
        foreach (var ailment in All)
        {
            who.SetBool(ailment.Parameter, Has(ailment.Status));
        }
    }

    private void Cure(CharacterStatus status)
    {
        if (!Has(status) || who.IsDoingSomething)
        {
            return;
        }
        who.Show(All[(int)status].Cured);
        who.Care.Begin(CureTime, () =>
        {
            Clear(status);
            who.EmotionDisplay(Emotion.Happy, true);
            who.Thank(RewardFor(status));
            who.OnCured(status);
        });
    }

    private void Refresh()
    {
        RefreshAnimators();
        who.Mind.SetWant(Want.None);
    }

    private Countdown TimerOf(Ailment ailment) => new(who, ailment.Parameter);

    private StatusEffect LookOf(CharacterStatus status) => status switch
    {
        CharacterStatus.Burned => who.StatusConfig.Burned,
        CharacterStatus.Frozen => who.StatusConfig.Frozen,
        CharacterStatus.Poisoned => who.StatusConfig.Poisoned,
        _ => who.StatusConfig.Sick,
    };

    private Reward RewardFor(CharacterStatus status) => status switch
    {
        CharacterStatus.Burned => who.CareConfig.Extinguish,
        CharacterStatus.Frozen => who.CareConfig.Defrost,
        CharacterStatus.Poisoned => who.CareConfig.Detoxify,
        _ => who.CareConfig.Heal,
    };

    /// <param name="Parameter">By this name its motions know it.</param>
    /// <param name="Passes">After a while it is over.</param>
    private sealed record Ailment(CharacterStatus Status, string Parameter, CharacterStatus Opposite, Shot Begins, Shot Cured, bool Passes);
}
