namespace Marigold.Tests;

/// <summary>There is one player's game in a process, so its tests take turns.</summary>
[CollectionDefinition(nameof(PlayersGame), DisableParallelization = true)]
public class PlayersGame;
