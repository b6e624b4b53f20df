/*
 * Times one full reading and checking of the templates, then the median of building the scene
 * "Game" from them. The first step must run first, as it also supplies the templates for the
 * second.
 */
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>How long it takes to read the content.</summary>
internal static class ContentFigures
{
    public static void Report()
    {
        Templates templates = null!;
        double all = Figure.Elapsed(() =>
        {
            templates = GameTemplates.Open(GameContent.NewReader(new ContentFolder(GameContent.Folder)));
            templates.CheckAll();
        });
        Figure.Print($"content: read and check all {templates.Names.Count():N0} templates", all, 3000, "ms");
        Figure.Print("content: build the whole palace", Figure.MedianTime(() => templates.ReadScene("Game")), 50, "ms");
    }
}
