namespace Marigold.Game;

/// <summary>What happens to a person.</summary>
public sealed class HumanEvent : CharacterEvent<Human>;
