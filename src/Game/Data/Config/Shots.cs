namespace Marigold.Game;

/// <summary>The effects, or the sounds, that are played once when something is touched and moved.</summary>
public class TouchShots<T> where T : class
{
    public T? Click { get; init; }
    public T? DragStart { get; init; }
    public T? DragEnd { get; init; }
    public T? TouchStart { get; init; }
    public T? TouchEnd { get; init; }
    public T? Drop { get; init; }
}

/// <summary>What items add to them.</summary>
public sealed class ItemShots<T> : TouchShots<T> where T : class
{
    public T? StackItem { get; init; }
    public T? MixUp { get; init; }
    public T? Transformation { get; init; }
}

/// <summary>What people and animals add to them.</summary>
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
}

/// <summary>What only people do.</summary>
public sealed class HumanShots<T> : CharacterShots<T> where T : class
{
    public T? BrushHair { get; init; }
    public T? ChangeStyle { get; init; }
    public T? ChangeCostume { get; init; }
    public T? HoldAnimal { get; init; }
    public T? HoldItem { get; init; }
}

/// <summary>What only animals do.</summary>
public sealed class AnimalShots<T> : CharacterShots<T> where T : class
{
    public T? Brush { get; init; }
    public T? EvolutionBegin { get; init; }
    public T? EvolutionComplete { get; init; }
    public T? RollbackEvolutionBegin { get; init; }
    public T? RollbackEvolutionComplete { get; init; }
    public T? Produce { get; init; }
}
