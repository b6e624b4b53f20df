namespace Marigold.Game;

/// <summary>What happens to a spirit.</summary>
public sealed class SpiritEvent : CharacterEvent<Spirit>;
