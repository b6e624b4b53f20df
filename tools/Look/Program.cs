/*
 * Chooses a mode by the first word and the exact number of arguments. Whatever matches no mode is
 * read as a list of templates with an output file at the end, so "film" with a word missing is
 * looked up as a template name. Unknown templates and states end with exit code 1 before a picture
 * is saved.
 */
using System.Globalization;
using Marigold.Driver;
using Marigold.Game;

const string Usage = """
    Saves a picture of templates.

    Marigold.Look NAME@X,Y ... FILE.png             templates at positions in the view, whose middle is 0,0
    Marigold.Look Adult@-200,-150 Apple look.png    an example
    Marigold.Look all TABLE FILE.png                all templates of a table, such as Adults, Cat or Toy
    Marigold.Look worn TABLE NAME STATE FILE.png    clothes on characters: "HeadGear Rosa Idle" or "Cat ChefHat Sleep"
    Marigold.Look film NAME STATE FILE.png          how a template moves in a state, ten frames a second
    """;

if (args is ["film", var filmed, var state, var film])
{
    return Film.Save(filmed, state, film);
}

if (args is ["all", var table, var glance])
{
    return TableSheet.Save(table, glance);
}

if (args is ["worn", var things, var wearer, var pose, var worn])
{
    if (!Enum.TryParse<ObjectState>(pose, out var objectState))
    {
        Console.Error.WriteLine($"There is no state {pose}, only {string.Join(", ", Enum.GetNames<ObjectState>())}.");
        return 1;
    }
    return TableSheet.SaveWorn(things, wearer, objectState, worn);
}

if (args.Length < 2)
{
    Console.Error.WriteLine(Usage);
    return 1;
}
var stage = GameStage.Open();
foreach (string argument in args[..^1])
{
    // "Adult@-200,-150" gives three parts. "Apple" gives only one, so Number returns 0 for both
    // coordinates, the middle of the view. Parsing is invariant because a decimal comma would
    // clash with the separator.
    string[] parts = argument.Split('@', ',');
    float Number(int part) => parts.Length > part ? float.Parse(parts[part], CultureInfo.InvariantCulture) : 0;
    if (GameTemplates.All.Find(parts[0]) is not { } template)
    {
        Console.Error.WriteLine($"There is no template {parts[0]}.");
        return 1;
    }
    stage.Copy(template, null, new(Number(1), Number(2), 0), 0);
}
var player = new Player(stage);
player.Frames(1);
SoftwareRenderer.Save(player.Picture, args[^1]);
return 0;
