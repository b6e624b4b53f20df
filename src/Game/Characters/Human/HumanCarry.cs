namespace Marigold.Game;

/// <summary>What a person holds from the start.</summary>
public abstract class HumanCarry<T> where T : DraggableObject
{
    public T? starterLeftHand;
    public T? starterRightHand;
}

public sealed class HumanCarryAnimal : HumanCarry<Animal>;

/// <summary>The items that a person holds from the start. If a hand has both an item and an animal, it holds the item.</summary>
public sealed class HumanCarryItem : HumanCarry<Item>;
