using System.Text;
using Marigold.Engine;

namespace Marigold.Bench;

/// <summary>Reads content of the size of the finished game, made up here.</summary>
internal static class ContentFigures
{
    private const int Tables = 30;
    private const int EntriesOfTable = 50;
    private const int Areas = 9;
    private const int ThingsOfArea = 300;

    public static void Report()
    {
        string folder = WriteContent();
        Templates templates = null!;
        double all = Figure.Once(() =>
        {
            templates = new Templates(new RecordReader(new ContentFolder(folder)));
            templates.CheckAll();
        });
        Figure.Print("content: read and check 1,500 templates and 9 areas", all, 1000, "ms");

        var stage = new Stage();
        stage.Scenes.Read = templates.ReadScene;
        double area = Figure.Usually(() => templates.ReadScene("Area1"));
        Figure.Print("content: build an area of 300 things", area, 30, "ms");
        Directory.Delete(folder, true);
    }

    private static string WriteContent()
    {
        string folder = Directory.CreateTempSubdirectory("content").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "items"));
        Directory.CreateDirectory(Path.Combine(folder, "scenes"));
        File.WriteAllText(Path.Combine(folder, "items", "Thing.yaml"), """
            Body: {gravityScale: 2}
            BoxCollider: {size: [100, 80], isTrigger: yes}
            TouchItem: {}
            DragItem: {}
            SortingGroup: {}
            axis: {picture: {}, shadow: {Sprite: {color: "#00000040"}}}
            foot: {at: [0, -40], BoxCollider: [80, 10]}
            """.Replace("picture: {}", "Sprite: {}"));
        for (int table = 0; table < Tables; table++)
        {
            var text = new StringBuilder("each: {use: Thing, BoxCollider: {offset: [0, 5]}}\n");
            for (int entry = 0; entry < EntriesOfTable; entry++)
            {
                text.AppendLine($"Thing{table}_{entry}: {{tag: Thing, BoxCollider: {{size: [{60 + entry}, 70]}}, foot: {{at: [0, -35]}}}}");
            }
            File.WriteAllText(Path.Combine(folder, "items", $"Table{table}.yaml"), text.ToString());
        }
        for (int area = 0; area < Areas; area++)
        {
            var text = new StringBuilder("things:\n");
            for (int thing = 0; thing < ThingsOfArea; thing++)
            {
                int number = area * ThingsOfArea + thing;
                text.AppendLine($"  thing{thing}: {{use: Thing{number % Tables}_{number / Tables % EntriesOfTable}, at: [{thing * 7}, {-thing}], flip: yes}}");
            }
            File.WriteAllText(Path.Combine(folder, "scenes", $"Area{area}.yaml"), text.ToString());
        }
        return folder;
    }
}
