using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Prepares a stage for the game: its pictures, its sounds, and the scenes that content describes.</summary>
public static class GameStage
{
    private static readonly Lazy<Lettering> Letters = new(() => new(
        GameContent.Reader.Pictures!,
        LetterMetrics.Read(Path.Combine(GameContent.Folder, "letters", "metrics.json"))));

    public static Stage Open(int seed = 1)
    {
        var templates = GameTemplates.All;
        var stage = new Stage(seed) { Pictures = GameContent.Reader.Pictures };
        stage.Drawing.Lettering = Letters.Value;
        stage.Scenes.Read = templates.ReadScene;
        return stage;
    }
}
