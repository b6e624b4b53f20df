using System.Globalization;
using System.Numerics;
using System.Xml.Linq;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Pictures put together from drawn pieces, each by one line such as
/// <code>Drink_002 = Straw:Sky Tall:Berry Ice Cherry@-8,24</code>
/// Each word is a piece, with its colours and how far it is moved; they lie on one another as written.
/// </summary>
public sealed class Family(Dye dye, Problems problems)
{
    private readonly Dictionary<string, List<Piece>> pieces = [];

    /// <summary>One drawing of a piece. A garment has several, one for each part of the body.</summary>
    private sealed record Piece(string Part, Sheet Sheet, SheetGroup Group);

    public void AddPieces(Sheet sheet)
    {
        foreach (var group in sheet.Groups)
        {
            var (name, part) = Split(group.Name, '_');
            if (!pieces.TryGetValue(name, out var drawings))
            {
                pieces.Add(name, drawings = []);
            }
            drawings.Add(new Piece(part, sheet, group));
        }
    }

    /// <summary>The pictures of every recipe in a file, each with the line it stands in.</summary>
    public IEnumerable<(int Line, Drawing Drawing)> Cook(string file)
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
                problems.Add(file, line, $"\"{recipe}\" is no recipe: write Name = Piece Piece:Colour");
                continue;
            }
            foreach (var drawing in Cook(name.Trim(), words.Split(' ', StringSplitOptions.RemoveEmptyEntries), file, line))
            {
                yield return (line, drawing);
            }
        }
    }

    private IEnumerable<Drawing> Cook(string name, string[] words, string file, int line)
    {
        var dishes = new Dictionary<string, Dish>();
        foreach (string word in words)
        {
            if (Read(word, file, line) is not var (drawings, colours, move))
            {
                continue;
            }
            foreach (var piece in drawings)
            {
                if (!dishes.TryGetValue(piece.Part, out var dish))
                {
                    if (piece.Group.Has("pattern"))
                    {
                        continue;
                    }
                    dishes.Add(piece.Part, dish = new Dish());
                }
                dish.Add(piece.Group, dye.Recolour(piece.Sheet.Markup(piece.Group.Shapes.Elements()), colours), move);
            }
        }
        return dishes.Select(dish => dish.Value.Serve(dish.Key.Length == 0 ? name : $"{name}_{dish.Key}"));
    }

    private (List<Piece> Drawings, string[] Colours, Vector2 Move)? Read(string word, string file, int line)
    {
        var (what, colourNames) = Split(word, ':');
        var (name, place) = Split(what, '@');
        string[] colours = colourNames.Split(',', StringSplitOptions.RemoveEmptyEntries);
        int before = problems.Count;
        if (!pieces.TryGetValue(name, out var drawings))
        {
            problems.Add(file, line, $"there is no piece {name}");
        }
        foreach (string colour in colours.Where(colour => !dye.Has(colour)))
        {
            problems.Add(file, line, $"there is no colour {colour} in the palette");
        }
        var move = Vector2.Zero;
        if (place.Length > 0 && !TryReadPoint(place, out move))
        {
            problems.Add(file, line, $"\"{word}\" is moved to no place: write {name}@x,y");
        }
        return drawings is null || problems.Count > before ? null : (drawings, colours, move);
    }

    private static bool TryReadPoint(string text, out Vector2 point)
    {
        var (x, y) = Split(text, ',');
        point = Vector2.Zero;
        return float.TryParse(x, CultureInfo.InvariantCulture, out point.X) && float.TryParse(y, CultureInfo.InvariantCulture, out point.Y);
    }

    private static (string Before, string After) Split(string text, char mark)
    {
        int at = text.IndexOf(mark);
        return at < 0 ? (text, "") : (text[..at], text[(at + 1)..]);
    }

    /// <summary>A picture that pieces are being laid on.</summary>
    private sealed class Dish
    {
        private readonly Dictionary<string, Vector2> points = [];
        private string markup = "";
        private string? outline;

        public void Add(SheetGroup piece, string shapes, Vector2 move)
        {
            string moved = move == Vector2.Zero
                ? shapes
                : string.Create(CultureInfo.InvariantCulture, $"<g transform=\"translate({move.X},{move.Y})\">{shapes}</g>");
            if (piece.Has("pattern"))
            {
                string clip = $"clip{markup.Length}";
                moved = $"<clipPath id=\"{clip}\">{outline}</clipPath><g clip-path=\"url(#{clip})\">{moved}</g>";
            }
            outline ??= Outline(piece);
            markup += moved;
            foreach (var (name, point) in piece.Points)
            {
                points[name] = point + move;
            }
        }

        public Drawing Serve(string name) => new(name, markup, points);

        /// <summary>The first shape of the first piece: patterns don't reach beyond it.</summary>
        private static string Outline(SheetGroup piece)
        {
            var path = piece.Shapes.Descendants(Sheet.Svg + "path").First();
            return new XElement(Sheet.Svg + "path", path.Attribute("d")).ToString();
        }
    }
}
