using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The part of a tool that works: a spout, a flame, bristles. Whoever feels it decides whether it does something, and then tells it.
/// </summary>
public sealed class AbilityPoint : Component
{
    [Main] public AbilityType Ability { get; set; }

    [OwnPart(typeof(CircleCollider), typeof(BoxCollider))] public Collider abilityCollider = null!;

    /// <summary>It has done its work on somebody or something.</summary>
    public Event<AbilityType> OnAbilityWork { get; } = new();

    public void TriggerOnAbilityWork() => OnAbilityWork.Raise(Ability);

    /// <summary>If it was a tool that met somebody, it does there what it can.</summary>
    public static void Use(Collider met, Func<AbilityType, bool> treated)
    {
        if (met.Object.Get<AbilityPoint>() is { } point && treated(point.Ability))
        {
            point.TriggerOnAbilityWork();
        }
    }

    protected override void OnAwake()
    {
        Object.Tag = "Ability";
        abilityCollider.IsTrigger = true;
    }
}
