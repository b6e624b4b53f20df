using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Prepares a stage for the game: its pictures, its sounds, and the scenes that content describes.</summary>
public static class GameStage
{
    public static Stage Open(int seed = 1)
    {
        var templates = GameTemplates.All;
        var stage = new Stage(seed) { Pictures = GameContent.Reader.Pictures };
        stage.Scenes.Read = templates.ReadScene;
        return stage;
    }
}
