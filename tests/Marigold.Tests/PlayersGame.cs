namespace Marigold.Tests;

/// <summary>Tests take turns by themselves now, so no class needs this name any more; it goes with the last that still says it.</summary>
public class PlayersGame;
