namespace Marigold.Game;

/// <summary>The events of a person.</summary>
public sealed class HumanEvent : CharacterEvent<Human>;
