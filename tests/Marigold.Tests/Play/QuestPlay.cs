using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>A game in which all quests are done but one.</summary>
public static class QuestPlay
{
    /// <param name="progress">The steps of it that were done before the game was closed.</param>
    /// <param name="before">What else had happened by then.</param>
    /// <param name="saved">Keeps the game, to go on with it later.</param>
    public static Player Open(string area, QuestId quest, int progress = 0, Action? before = null, Preferences? saved = null)
    {
        saved ??= new();
        GameData.Open(saved);
        GameData.Load(readOnly: false);
        for (int i = 0; i < GameData.Quests.Count; i++)
        {
            GameData.Quests[i].IsCompleted = i != (int)quest;
        }
        GameData.Quests[(int)quest].Progress = progress;
        before?.Invoke();
        GameData.SaveAll();
        var player = new Player(GameStage.Open(beginning: Beginning.Quests), saved);
        player.Start(area);
        return player;
    }
}
