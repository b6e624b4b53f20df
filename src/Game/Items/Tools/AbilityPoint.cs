using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The working part of a tool, such as a spout or a flame. Whatever it touches decides whether that has an effect.</summary>
public sealed class AbilityPoint : Component
{
    [Main] public AbilityType Ability { get; set; }

    [OwnPart(typeof(CircleCollider), typeof(BoxCollider))] public Collider abilityCollider = null!;

    /// <summary>Raised when the tool has had an effect on something.</summary>
    public Event<AbilityType> OnAbilityWork { get; } = new();

    public void TriggerOnAbilityWork() => OnAbilityWork.Raise(Ability);

    /// <summary>Calls the handler if the collider belongs to a tool. The handler returns whether the tool has an effect.</summary>
    public static void Use(Collider other, Func<AbilityType, bool> handler)
    {
        if (other.Object.Get<AbilityPoint>() is { } point && handler(point.Ability))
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
