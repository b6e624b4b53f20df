using System.Diagnostics;
using Marigold.Art;

const string Usage = """
    Marigold.Art [CONTENT]                       paints what changed of the drawings into CONTENT/pictures
    Marigold.Art [CONTENT] sheet food food.png   shows all pictures of a collection on one
    Marigold.Art [CONTENT] sheet food food.png 80   the same, each picture 80 large
    Marigold.Art [CONTENT] alike food            names the pictures that are hardest to tell apart
    CONTENT is the folder "content" here or above if it is left out.
    """;

bool isElsewhere = args.Length > 0 && args[0] is not ("sheet" or "alike");
string? content = isElsewhere ? args[0] : FindContent(Directory.GetCurrentDirectory());
string[] wish = isElsewhere ? args[1..] : args;
if (wish is not ([] or ["sheet", _, _] or ["sheet", _, _, _] or ["alike", _]) || !Directory.Exists(content))
{
    Console.Error.WriteLine(Usage);
    return 1;
}
var clock = Stopwatch.StartNew();
ThreadPool.SetMinThreads(64, 1); // many of them wait for others: a collection for its pictures, one for another one
var (changed, problems) = new Studio(content).PaintChanged();
if (problems.Count > 0)
{
    Console.Error.WriteLine(string.Join('\n', problems));
    return 1;
}
if (changed.Count > 0)
{
    string what = changed.Count > 12 ? $"{changed.Count} collections" : string.Join(", ", changed);
    Console.WriteLine($"Painted {what} in {clock.Elapsed.TotalSeconds:0.0} s");
}
return wish switch
{
    ["sheet", var collection, var picture] => ContactPicture.Save(content, collection, picture, 0),
    ["sheet", var collection, var picture, var size] => ContactPicture.Save(content, collection, picture, int.Parse(size)),
    ["alike", var collection] => ContactPicture.TellAlikes(content, collection, 20),
    _ => 0,
};

static string? FindContent(string? folder)
{
    while (folder is not null && !Directory.Exists(Path.Combine(folder, "content", "art")))
    {
        folder = Path.GetDirectoryName(folder);
    }
    return folder is null ? null : Path.Combine(folder, "content");
}
