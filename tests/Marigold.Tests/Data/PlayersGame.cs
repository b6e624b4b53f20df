namespace Marigold.Tests.Data;

/// <summary>There is one player's game in a process, so its tests take turns.</summary>
[CollectionDefinition("The player's game", DisableParallelization = true)]
public class PlayersGame;
