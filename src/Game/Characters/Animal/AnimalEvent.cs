namespace Marigold.Game;

/// <summary>What happens to an animal.</summary>
public sealed class AnimalEvent : CharacterEvent<Animal>;
