/*
 * Paints what has changed, then runs the command, if there is one. Painting comes first so that
 * the sheet or the list is made from current pictures. Wrong arguments, a missing folder or any
 * problem in painting end it with 1 before the command runs; otherwise the command gives the exit
 * code, or 0 without one.
 */
using System.Diagnostics;
using Marigold.Art;

const string Usage = """
    Marigold.Art [CONTENT]                          paints all drawings that have changed
    Marigold.Art [CONTENT] sheet food food.png      also saves an overview of the collection "food"
    Marigold.Art [CONTENT] sheet food food.png 80   the same, with every picture scaled to 80 pixels
    Marigold.Art [CONTENT] alike food               also lists the pictures of "food" that look most alike

    CONTENT is the content folder. By default it is searched for in the current folder and above.
    The pictures are saved in CONTENT/pictures.
    """;

// A folder that is itself called "sheet" or "alike" has to be written differently, such as
// ./sheet.
bool hasFolder = args.Length > 0 && args[0] is not ("sheet" or "alike");
string? content = hasFolder ? args[0] : FindContent(Directory.GetCurrentDirectory());
string[] command = hasFolder ? args[1..] : args;
// If no folder was found, content is null, which doesn't exist either and leads to the usage text.
if (command is not ([] or ["sheet", _, _] or ["sheet", _, _, _] or ["alike", _]) || !Directory.Exists(content))
{
    Console.Error.WriteLine(Usage);
    return 1;
}
var clock = Stopwatch.StartNew();
ThreadPool.SetMinThreads(64, 1); // many threads only wait: for their pictures, or for another collection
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
return command switch
{
    ["sheet", var collection, var picture] => ContactPicture.Save(content, collection, picture, 0),
    ["sheet", var collection, var picture, var size] => ContactPicture.Save(content, collection, picture, int.Parse(size)),
    ["alike", var collection] => ContactPicture.PrintMostAlike(content, collection, 20),
    _ => 0,
};

// Climbs until a folder contains content/art. Above the root, GetDirectoryName returns null, which
// ends the search.
static string? FindContent(string? folder)
{
    while (folder is not null && !Directory.Exists(Path.Combine(folder, "content", "art")))
    {
        folder = Path.GetDirectoryName(folder);
    }
    return folder is null ? null : Path.Combine(folder, "content");
}
