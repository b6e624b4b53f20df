namespace Marigold.Game;

/// <summary>The events of a spirit.</summary>
public sealed class SpiritEvent : CharacterEvent<Spirit>;
