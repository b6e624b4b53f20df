/*
 * Closes the generic character events over Spirit and adds nothing of its own.
 */
namespace Marigold.Game;

public sealed class SpiritEvent : CharacterEvent<Spirit>;
