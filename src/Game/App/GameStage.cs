using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Prepares a stage for the game: its pictures, its sounds, and the scenes that content describes.</summary>
public static class GameStage
{
    /// <summary>The icons that texts call by their number: "&lt;sprite=0&gt;" is an area.</summary>
    private static readonly string[] Icons = ["Area", "Human", "Animal", "Spirit", "Item"];

    private static readonly Lazy<Lettering> Letters = new(() => new(
        GameContent.Pictures,
        LetterMetrics.Read(Path.Combine(GameContent.Folder, "letters", "metrics.json")))
    {
        Icons = [.. Icons.Select(name => GameContent.Pictures.Find("icons", name)!)],
    });

    /// <param name="beginning">What a play finds that begins in an area.</param>
    public static Stage Open(int seed = 1, Beginning beginning = Beginning.Usual)
    {
        GameManager.Beginning = beginning;
        var templates = GameTemplates.All;
        var stage = new Stage(seed) { Pictures = GameContent.Reader.Pictures };
        stage.Drawing.Lettering = Letters.Value;
        stage.Scenes.Read = templates.ReadScene;
        return stage;
    }
}
