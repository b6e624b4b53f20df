/*
 * Holds one optional effect or sound per event, with T as the kind of thing that plays. Touch
 * events are read by property, while events of people and animals can also be looked up by a Shot
 * value through Of. The override of Of for people or animals checks its own events first and falls
 * back to CharacterShots.Of, which returns null for the remaining ones. A configuration keeps one
 * instance for effects and another for sounds, so the same Shot can be asked of both.
 */
namespace Marigold.Game;

/// <summary>The effects or sounds that play once when an object is touched or moved.</summary>
public class TouchShots<T> where T : class
{
    /// <summary>
    /// T must be a class, so null can mean that nothing is set for the event.
    /// </summary>
    public T? Click { get; init; }
    public T? DragStart { get; init; }
    public T? DragEnd { get; init; }
    public T? TouchStart { get; init; }
    public T? TouchEnd { get; init; }
    public T? Drop { get; init; }
}

/// <summary>The effects or sounds of items.</summary>
public sealed class ItemShots<T> : TouchShots<T> where T : class
{
    /// <summary>
    /// Items have no Of and no Shot values of their own; these three are read by property like the
    /// touch events.
    /// </summary>
    public T? StackItem { get; init; }
    public T? MixUp { get; init; }
    public T? Transformation { get; init; }
}

/// <summary>Events of people and animals that play an effect and a sound.</summary>
public enum Shot
{
    /// <summary>
    /// A new event needs a property and a case in the Of of the right class. Without the case, Of
    /// returns null and nothing points out the omission.
    /// </summary>
    Eat,
    /// <summary>
    /// CharacterShots has no case for this one, because people and animals keep it under different
    /// properties: BrushHair and Brush.
    /// </summary>
    Brush,
    BrushTeeth,
    RubSoap,
    Excrete,
    Extinguish,
    Defrost,
    Detoxify,
    Heal,
    DeepSleep,
    WearAccessory,
    VeryHappy,
    Happy,
    Sad,
    Anger,
    Frightened,
    Hurts,
    Shock,
    Burned,
    Frozen,
    Poisoned,
    Sick,
    ChangeStyle,
    ChangeCostume,
    HoldAnimal,
    HoldItem,
    EvolutionBegin,
    EvolutionComplete,
    RollbackEvolutionBegin,
    RollbackEvolutionComplete,
    Produce,
}

/// <summary>The effects or sounds that people and animals share.</summary>
public abstract class CharacterShots<T> : TouchShots<T> where T : class
{
    public T? Eat { get; init; }
    public T? BrushTeeth { get; init; }
    public T? RubSoap { get; init; }
    public T? Excrete { get; init; }
    public T? Extinguish { get; init; }
    public T? Defrost { get; init; }
    public T? Detoxify { get; init; }
    public T? Heal { get; init; }
    public T? DeepSleep { get; init; }
    public T? WearAccessory { get; init; }
    /// <summary>
    /// The spelling differs from Shot.VeryHappy, so a lookup by the enum's name would miss it; the
    /// explicit case in Of joins the two.
    /// </summary>
    public T? Veryhappy { get; init; }
    public T? Happy { get; init; }
    public T? Sad { get; init; }
    public T? Anger { get; init; }
    public T? Frightened { get; init; }
    public T? Hurts { get; init; }
    public T? Shock { get; init; }
    public T? Burned { get; init; }
    public T? Frozen { get; init; }
    public T? Poisoned { get; init; }
    public T? Sick { get; init; }

    /// <summary>
    /// Click, Drop and the other touch events can't be reached from here, as Shot has no values for
    /// them.
    /// </summary>
    public virtual T? Of(Shot shot) => shot switch
    {
        Shot.Eat => Eat,
        Shot.BrushTeeth => BrushTeeth,
        Shot.RubSoap => RubSoap,
        Shot.Excrete => Excrete,
        Shot.Extinguish => Extinguish,
        Shot.Defrost => Defrost,
        Shot.Detoxify => Detoxify,
        Shot.Heal => Heal,
        Shot.DeepSleep => DeepSleep,
        Shot.WearAccessory => WearAccessory,
        Shot.VeryHappy => Veryhappy,
        Shot.Happy => Happy,
        Shot.Sad => Sad,
        Shot.Anger => Anger,
        Shot.Frightened => Frightened,
        Shot.Hurts => Hurts,
        Shot.Shock => Shock,
        Shot.Burned => Burned,
        Shot.Frozen => Frozen,
        Shot.Poisoned => Poisoned,
        Shot.Sick => Sick,
        _ => null,
    };
}

/// <summary>The effects or sounds of people.</summary>
public class HumanShots<T> : CharacterShots<T> where T : class
{
    public T? BrushHair { get; init; }
    public T? ChangeStyle { get; init; }
    public T? ChangeCostume { get; init; }
    public T? HoldAnimal { get; init; }
    public T? HoldItem { get; init; }

    /// <summary>
    /// For people, Shot.Eat matches no case here and goes on to the base, which returns Eat.
    /// Shot.Produce and the evolution events match in neither place and give null.
    /// </summary>
    public override T? Of(Shot shot) => shot switch
    {
        Shot.Brush => BrushHair,
        Shot.ChangeStyle => ChangeStyle,
        Shot.ChangeCostume => ChangeCostume,
        Shot.HoldAnimal => HoldAnimal,
        Shot.HoldItem => HoldItem,
        _ => base.Of(shot),
    };
}

/// <summary>The effects or sounds of animals.</summary>
public class AnimalShots<T> : CharacterShots<T> where T : class
{
    public T? Brush { get; init; }
    public T? EvolutionBegin { get; init; }
    public T? EvolutionComplete { get; init; }
    public T? RollbackEvolutionBegin { get; init; }
    public T? RollbackEvolutionComplete { get; init; }
    public T? Produce { get; init; }

    /// <summary>
    /// Shot.ChangeStyle, ChangeCostume, HoldAnimal and HoldItem belong to people only and give null
    /// for animals.
    /// </summary>
    public override T? Of(Shot shot) => shot switch
    {
        Shot.Brush => Brush,
        Shot.EvolutionBegin => EvolutionBegin,
        Shot.EvolutionComplete => EvolutionComplete,
        Shot.RollbackEvolutionBegin => RollbackEvolutionBegin,
        Shot.RollbackEvolutionComplete => RollbackEvolutionComplete,
        Shot.Produce => Produce,
        _ => base.Of(shot),
    };
}
