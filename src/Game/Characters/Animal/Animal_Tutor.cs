using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The animal in the tutorial for pet care. They only want what the quest tells them to, and never give it up.</summary>
public sealed class Animal_Tutor : Animal
{
    private const float PaleShadow = 0.25f;

    public TutorEvent tutorEvents = new();

    public AnimalPoint TutorPoints => points;

    internal override bool HasOwnWants => false;
    internal override bool IsAffectedByFood => false;
    protected override float ShadowAlpha => PaleShadow;

    /// <summary>Excludes the upper limit, unlike the rewards of other animals.</summary>
    internal override int PickRewardAmount((int Min, int Max) value) => Stage.Random.Range(value.Min, Math.Max(value.Max, value.Min + 1));

    internal override void OnCared(Want kind, CareResult result)
    {
        base.OnCared(kind, result);
        switch (kind, result)
        {
            case (Want.Food, not CareResult.None): tutorEvents.OnEatWhileWanted.Raise(this); break;
            case (Want.Brush, CareResult.Fulfilled): tutorEvents.OnBrushCompleteWhileWanted.Raise(this); break;
            case (Want.Night, CareResult.Fulfilled): tutorEvents.OnNightWhileWanted.Raise(this); break;
        }
    }

    internal override void OnCured(CharacterStatus status)
    {
        base.OnCured(status);
        if (status == CharacterStatus.Sick)
        {
            tutorEvents.OnHealComplete.Raise(this);
        }
    }

    /// <summary>What the player has done in the tutorial.</summary>
    public sealed class TutorEvent
    {
        public Event<Animal> OnEatWhileWanted { get; } = new();
        public Event<Animal> OnBrushCompleteWhileWanted { get; } = new();
        public Event<Animal> OnHealComplete { get; } = new();
        public Event<Animal> OnNightWhileWanted { get; } = new();
    }
}
