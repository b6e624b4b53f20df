using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Creates a stage with the game's pictures, fonts and scenes.</summary>
public static class GameStage
{
    /// <summary>The icons that texts refer to by index: "&lt;sprite=0&gt;" is the icon of an area.</summary>
    private static readonly string[] Icons = ["Area", "Human", "Animal", "Spirit", "Item"];

    private static readonly Lazy<Font> GameFont = new(() => new(
        GameContent.Pictures,
        LetterMetrics.Read(Path.Combine(GameContent.Folder, "letters", "metrics.json")))
    {
        Icons = [.. Icons.Select(name => GameContent.Pictures.Find("icons", name)!)],
    });

    /// <param name="progress">The progress to start with when the game opens directly in an area.</param>
    public static Stage Open(int seed = 1, StartProgress progress = StartProgress.Default)
    {
        GameManager.StartProgress = progress;
        var templates = GameTemplates.All;
        var stage = new Stage(seed) { Pictures = GameContent.Reader.Pictures };
        stage.Drawing.Font = GameFont.Value;
        stage.Scenes.Read = templates.ReadScene;
        return stage;
    }
}
