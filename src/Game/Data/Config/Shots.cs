namespace Marigold.Game;

/// <summary>The effects, or the sounds, that are played once when something is touched and moved. Each is a name, or nothing.</summary>
public class TouchShots
{
    public string? Click { get; init; }
    public string? DragStart { get; init; }
    public string? DragEnd { get; init; }
    public string? TouchStart { get; init; }
    public string? TouchEnd { get; init; }
    public string? Drop { get; init; }
}

/// <summary>What items add to them.</summary>
public sealed class ItemShots : TouchShots
{
    public string? StackItem { get; init; }
    public string? MixUp { get; init; }
    public string? Transformation { get; init; }
}

/// <summary>What people and animals add to them.</summary>
public abstract class CharacterShots : TouchShots
{
    public string? Eat { get; init; }
    public string? BrushTeeth { get; init; }
    public string? RubSoap { get; init; }
    public string? Excrete { get; init; }
    public string? Extinguish { get; init; }
    public string? Defrost { get; init; }
    public string? Detoxify { get; init; }
    public string? Heal { get; init; }
    public string? DeepSleep { get; init; }
    public string? WearAccessory { get; init; }
    public string? Veryhappy { get; init; }
    public string? Happy { get; init; }
    public string? Sad { get; init; }
    public string? Anger { get; init; }
    public string? Frightened { get; init; }
    public string? Hurts { get; init; }
    public string? Shock { get; init; }
    public string? Burned { get; init; }
    public string? Frozen { get; init; }
    public string? Poisoned { get; init; }
    public string? Sick { get; init; }
}

/// <summary>What only people do.</summary>
public sealed class HumanShots : CharacterShots
{
    public string? BrushHair { get; init; }
    public string? ChangeStyle { get; init; }
    public string? ChangeCostume { get; init; }
    public string? HoldAnimal { get; init; }
    public string? HoldItem { get; init; }
}

/// <summary>What only animals do.</summary>
public sealed class AnimalShots : CharacterShots
{
    public string? Brush { get; init; }
    public string? EvolutionBegin { get; init; }
    public string? EvolutionComplete { get; init; }
    public string? RollbackEvolutionBegin { get; init; }
    public string? RollbackEvolutionComplete { get; init; }
    public string? Produce { get; init; }
}
