namespace Marigold.Game;

/// <summary>What somebody has in her hands from the start.</summary>
public abstract class HumanCarry<T> where T : DraggableObject
{
    public T? starterLeftHand;
    public T? starterRightHand;
}

public sealed class HumanCarryAnimal : HumanCarry<Animal>;

/// <summary>In a hand that would have both, the thing takes the animal's place.</summary>
public sealed class HumanCarryItem : HumanCarry<Item>;
