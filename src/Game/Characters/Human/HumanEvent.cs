/*
 * Closes the generic CharacterEvent over Human, and adds no members.
 */
namespace Marigold.Game;

public sealed class HumanEvent : CharacterEvent<Human>;
