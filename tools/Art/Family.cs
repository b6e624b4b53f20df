using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Combines drawn pieces into pictures. Each picture is one line of a recipe file, such as
/// <code>Drink_002 = Straw:Sky Tall:Berry Ice Cherry@-8,24</code>
/// Each word is a piece with its colours and offset, drawn on top of the words before it. <c>Cherry@-8,24,0.5,30</c> is also half as
/// large and turned by 30 degrees; a negative size mirrors it. Drawings of the sheets and earlier recipes can be used as pieces, too.
/// </summary>
public sealed partial class Family(Dye dye, Problems problems, Func<string, Drawing?> findElsewhere)
{
    private readonly Dictionary<string, List<Piece>> pieces = [];

    /// <summary>One drawing of a piece. A garment has several, one for each part of the body.</summary>
    /// <param name="Anchor">The named point of other pieces on which this one is placed: a mane goes on each part with a "head".</param>
    private sealed record Piece(string Part, string Anchor, string Markup, string Outline, bool IsPattern, Dictionary<string, Vector2> Points);

    /// <summary>Finished drawings that recipes can use as pieces.</summary>
    private readonly Dictionary<string, List<Piece>> drawings = [];

    public void AddDrawings(Sheet sheet)
    {
        foreach (var group in sheet.Groups)
        {
            var drawing = new Piece("", "", sheet.Markup(group.Shapes.Elements()), "", false, []);
            drawings[group.Name] = [drawing];
            if (Split(group.Name, '_') is { After.Length: > 0 } title)
            {
                // "Horse_" stands for all pictures of the horse
                string all = title.Before + "_";
                drawings.TryAdd(all, []);
                drawings[all].Add(drawing with { Part = title.After, Points = group.Points });
            }
        }
    }

    public void AddPieces(Sheet sheet)
    {
        foreach (var group in sheet.Groups)
        {
            var (title, anchor) = Split(group.Name, '@');
            var (name, part) = Split(title, '_');
            if (!pieces.TryGetValue(name, out var drawings))
            {
                pieces.Add(name, drawings = []);
            }
            drawings.Add(new Piece(part, anchor, sheet.Markup(group.Shapes.Elements()), Outline(group), group.Has("pattern"), group.Points));
        }
    }

    /// <summary>Adds missing left arms, legs and shoes, which are on the far side: darker copies of the right ones.</summary>
    public void AddFarSides()
    {
        foreach (var parts in pieces.Values)
        {
            foreach (var near in parts.Where(piece => piece.Part.Contains("Right")).ToList())
            {
                string part = near.Part.Replace("Right", "Left");
                if (parts.All(piece => piece.Part != part))
                {
                    parts.Add(near with { Part = part, Markup = WithoutLight(dye.Darken(near.Markup)) });
                }
            }
        }
    }

    private static string WithoutLight(string markup) => LightClasses().Replace(markup, "").Replace(" class=\"\"", "");

    [GeneratedRegex(@"\b(ball|side|low|edge|shine)\b(?=[^<>]*"")")]
    private static partial Regex LightClasses();

    /// <summary>Makes the pictures of all recipes in a file, and returns them with their line numbers.</summary>
    public IEnumerable<(int Line, Drawing Drawing)> ReadRecipes(string file)
    {
        int line = 0;
        foreach (string written in File.ReadLines(file))
        {
            line++;
            string recipe = Split(written, '#').Before.Trim();
            if (recipe.Length == 0)
            {
                continue;
            }
            var (name, words) = Split(recipe, '=');
            if (words.Length == 0)
            {
                problems.Add(file, line, $"\"{recipe}\" isn't a recipe: write Name = Piece Piece:Colour");
                continue;
            }
            var (title, turn) = Split(name.Trim(), '@');
            if (turn.Length > 0 && char.IsLetter(turn[0]))
            {
                // "FireHead@head = ..." defines not a picture but a piece made of other pieces
                pieces[title] = [.. Combine(title, new Place(Vector2.Zero, 1, 0), words.Split(' ', StringSplitOptions.RemoveEmptyEntries), file, line, turn)
                    .Select(drawing => new Piece("", turn, drawing.Markup, "", false, drawing.Points))];
                continue;
            }
            var whole = ReadPlace(turn) ?? new Place(Vector2.Zero, 1, 0);
            foreach (var drawing in Combine(title, whole, words.Split(' ', StringSplitOptions.RemoveEmptyEntries), file, line))
            {
                drawings[drawing.Name] = [new Piece("", "", drawing.Markup, "", false, [])];
                yield return (line, drawing);
            }
        }
    }

    private IEnumerable<Drawing> Combine(string name, Place whole, string[] words, string file, int line, string ownAnchor = "")
    {
        var pictures = new Dictionary<string, PictureBuilder>();
        var readings = words.Select(word => Read(word, file, line)).OfType<(List<Piece> Parts, string[] Colours, Place Place)>().ToList();

        // Collects all points first: a piece may come before the one on whose point it is placed, as wings do behind the body.
        foreach (var (parts, _, place) in readings)
        {
            foreach (var piece in parts.Where(piece => !piece.IsPattern && (piece.Anchor.Length == 0 || piece.Anchor == ownAnchor)))
            {
                if (!pictures.TryGetValue(piece.Part, out var picture))
                {
                    pictures.Add(piece.Part, picture = new PictureBuilder());
                }
                picture.Mark(piece, place);
            }
        }
        foreach (var (parts, colours, place) in readings)
        {
            foreach (var piece in parts)
            {
                string shapes = dye.Recolour(piece.Markup, colours);
                if (piece.Anchor.Length == 0 || piece.Anchor == ownAnchor)
                {
                    pictures.GetValueOrDefault(piece.Part)?.Add(piece, shapes, place);
                    continue;
                }
                foreach (var picture in pictures.Values.Where(picture => picture.Points.ContainsKey(piece.Anchor)))
                {
                    var moved = place with { Move = place.Move + picture.Points[piece.Anchor] };
                    picture.Mark(piece, moved);
                    picture.Add(piece, shapes, moved);
                }
            }
        }
        return pictures.Select(picture => picture.Value.Build(picture.Key.Length == 0 ? name : $"{name}_{picture.Key}", whole));
    }

    private (List<Piece> Parts, string[] Colours, Place Move)? Read(string word, string file, int line)
    {
        var (front, back) = Split(word, '@');
        var (name, colourNames) = Split(front, ':');
        var (place, more) = Split(back, ':'); // "Cherry:Leaf@3,4" and "Cherry@3,4:Leaf" mean the same
        colourNames += more;
        string[] colours = colourNames.Split(',', StringSplitOptions.RemoveEmptyEntries);
        int problemsBefore = problems.Count;
        if (!pieces.TryGetValue(name, out var parts) && !drawings.TryGetValue(name, out parts))
        {
            if (name.Contains('/') && findElsewhere(name) is { } drawing)
            {
                drawings[name] = parts = [new Piece("", "", drawing.Markup, "", false, [])];
            }
            else
            {
                problems.Add(file, line, $"there is no piece {name}");
            }
        }
        foreach (string colour in colours.SelectMany(colour => colour.Split('>')).Where(colour => !dye.Has(colour)))
        {
            problems.Add(file, line, $"there is no colour {colour} in the palette");
        }
        var move = ReadPlace(place);
        if (move is null)
        {
            problems.Add(file, line, $"\"{word}\" has an invalid position: write {name}@x,y or {name}@x,y,size,turn");
        }
        return parts is null || problems.Count > problemsBefore ? null : (parts, colours, move!);
    }

    private static Place? ReadPlace(string written)
    {
        float[] numbers = written.Split(',', StringSplitOptions.RemoveEmptyEntries)
            .Select(number => float.TryParse(number, CultureInfo.InvariantCulture, out float value) ? value : float.NaN).ToArray();
        float Number(int i, float other) => i < numbers.Length ? numbers[i] : other;
        return numbers.Length is 1 or > 4 || numbers.Any(float.IsNaN) ? null : new(new(Number(0, 0), Number(1, 0)), Number(2, 1), Number(3, 0));
    }

    /// <summary>The offset, size and rotation of a piece. A negative size mirrors it.</summary>
    private sealed record Place(Vector2 Move, float Size, float Turn)
    {
        public string Wrap(string shapes) => Move == Vector2.Zero && Size == 1 && Turn == 0
            ? shapes
            : string.Create(CultureInfo.InvariantCulture, $"<g transform=\"translate({Move.X},{Move.Y}) rotate({Turn}) scale({Size},{MathF.Abs(Size)})\">{shapes}</g>");
    }

    /// <summary>The first shape of a piece. Patterns are clipped to that of the picture's first piece.</summary>
    private static string Outline(SheetGroup piece) =>
        piece.Shapes.Descendants(Sheet.Svg + "path").FirstOrDefault() is { } path ? new XElement(Sheet.Svg + "path", path.Attribute("d")).ToString() : "";

    private static (string Before, string After) Split(string text, char mark)
    {
        int at = text.IndexOf(mark);
        return at < 0 ? (text, "") : (text[..at], text[(at + 1)..]);
    }

    /// <summary>A picture in the making, to which pieces are added one by one.</summary>
    private sealed class PictureBuilder
    {
        public Dictionary<string, Vector2> Points { get; } = [];
        private string markup = "";
        private string? outline;

        public void Add(Piece piece, string shapes, Place place)
        {
            if (piece.IsPattern && markup.Length == 0)
            {
                return;
            }
            string moved = place.Wrap(shapes);
            if (piece.IsPattern && markup.Contains("class=\""))
            {
                moved = $"<g class=\"worn\">{moved}</g>";
            }
            else if (piece.IsPattern)
            {
                string clip = $"clip{markup.Length}";
                moved = $"<clipPath id=\"{clip}\">{outline}</clipPath><g clip-path=\"url(#{clip})\">{moved}</g>";
            }
            else if (moved.Contains("class=\""))
            {
                moved = $"<g class=\"piece\">{moved}</g>";
            }
            outline ??= piece.Outline;
            markup += moved;
        }

        public void Mark(Piece piece, Place place)
        {
            foreach (var (name, point) in piece.Points)
            {
                Points[name] = point * new Vector2(place.Size, MathF.Abs(place.Size)) + place.Move;
            }
        }

        public Drawing Build(string name, Place whole) => new(name, whole.Wrap(markup), Points);
    }
}
