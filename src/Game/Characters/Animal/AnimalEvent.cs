namespace Marigold.Game;

/// <summary>The events of an animal.</summary>
public sealed class AnimalEvent : CharacterEvent<Animal>;
