using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Starts games in which all quests but one are completed.</summary>
public static class QuestPlay
{
    /// <param name="progress">How many steps of the quest are already done.</param>
    /// <param name="before">Makes further changes to the game's data before it is saved.</param>
    /// <param name="saved">Receives the saved game, so that a test can reopen it.</param>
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
        var player = new Player(GameStage.Open(progress: StartProgress.Quests), saved);
        player.Start(area);
        return player;
    }
}
