/*
 * Closes the generic character event over Animal, adding no members.
 */
namespace Marigold.Game;

public sealed class AnimalEvent : CharacterEvent<Animal>;
