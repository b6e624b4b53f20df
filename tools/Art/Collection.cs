using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// Pictures that belong together, such as "food": the drawings of its sheets, and families of them by recipe. Large ones may be
/// folders of several sheets or recipe files.
/// </summary>
public sealed partial class Collection(string name)
{
    /// <summary>To be raised with every change to this tool that makes the same drawings come out differently.</summary>
    public const byte Style = 6;

    private IReadOnlyDictionary<string, Collection> others = new Dictionary<string, Collection>();
    private readonly List<string> sheets = [];
    private readonly List<string> pieces = [];
    private readonly List<string> recipes = [];

    public string Name { get; } = name;

    /// <summary>Pixels for each unit of a drawing: sharp where a window shows 1080 lines of the 720 units in view.</summary>
    public float Scale => IsLetters ? 1 : 1.5f;

    private bool IsLetters => Name == "letters";
    private IEnumerable<string> Files => sheets.Concat(pieces).Concat(recipes);

    public static IReadOnlyList<Collection> FindAll(string content)
    {
        var found = new SortedDictionary<string, Collection>(StringComparer.Ordinal);
        string art = Path.Combine(content, "art");
        AddFiles(Path.Combine(art, "sheets"), "*.svg", collection => collection.sheets);
        AddFiles(Path.Combine(art, "families"), "*.svg", collection => collection.pieces);
        AddFiles(Path.Combine(art, "families"), "*.txt", collection => collection.recipes);
        AddFiles(Path.Combine(content, "letters"), "*.svg", collection => collection.sheets);
        foreach (var collection in found.Values)
        {
            collection.others = found;
        }
        return [.. found.Values];

        void AddFiles(string folder, string pattern, Func<Collection, List<string>> kind)
        {
            if (!Directory.Exists(folder))
            {
                return;
            }
            foreach (string file in Directory.GetFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            {
                string first = Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar)[0];
                string name = Path.GetFileNameWithoutExtension(first);
                if (!found.TryGetValue(name, out var collection))
                {
                    found.Add(name, collection = new Collection(name));
                }
                kind(collection).Add(Path.GetRelativePath(".", file));
            }
        }
    }

    /// <summary>Changes with every file the pictures are made from.</summary>
    public byte[] Stamp(string palette)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData([Style]);
        foreach (string file in Files.Concat(Borrowed().SelectMany(other => other.Files)).Append(palette))
        {
            byte[] bytes = File.ReadAllBytes(file);
            hash.AppendData(Encoding.UTF8.GetBytes($"{Path.GetFileName(file)} {bytes.Length}\n"));
            hash.AppendData(bytes);
        }
        return hash.GetHashAndReset();
    }

    /// <summary>The collections that the recipes show pictures of, and those they borrow from.</summary>
    private IEnumerable<Collection> Borrowed()
    {
        var found = new SortedSet<string>(StringComparer.Ordinal);
        void Look(Collection collection)
        {
            foreach (string name in collection.recipes.SelectMany(File.ReadLines).SelectMany(line => Elsewhere().Matches(line)).Select(match => match.Value))
            {
                if (name != Name && others.TryGetValue(name, out var other) && found.Add(name))
                {
                    Look(other);
                }
            }
        }
        Look(this);
        return found.Select(name => others[name]);
    }

    [GeneratedRegex(@"(?<= )[a-z-]+(?=/)")]
    private static partial Regex Elsewhere();

    private Dictionary<string, Drawing>? drawn;

    private Dictionary<string, Drawing> Drawn(Dye dye, Problems problems)
    {
        lock (this)
        {
            return drawn ??= ReadUnlit(dye, problems).ToDictionary(drawing => drawing.Name);
        }
    }

    /// <summary>Everything that is to be painted, in the order of the sheets: neighbours there come to lie on the same page.</summary>
    public IReadOnlyList<Drawing> ReadDrawings(Dye dye, Problems problems)
    {
        var drawings = ReadUnlit(dye, problems);
        return IsLetters ? [.. drawings.SelectMany(Rim.AddTo)] : drawings;
    }

    private List<Drawing> ReadUnlit(Dye dye, Problems problems)
    {
        var drawings = new List<Drawing>();
        var names = new HashSet<string>();
        foreach (string file in sheets)
        {
            var sheet = Sheet.Read(file, problems);
            foreach (var group in sheet.Groups)
            {
                var kind = group.Has("strip") ? DrawingKind.Strip : DrawingKind.Thing;
                Add(file, group.Line, new Drawing(group.Name, sheet.Markup(group.Shapes.Elements()), group.Points, kind));
            }
        }
        var family = new Family(dye, problems, FindElsewhere);
        foreach (string file in sheets)
        {
            family.AddDrawings(Sheet.Read(file, problems));
        }
        foreach (string file in pieces)
        {
            family.AddPieces(Sheet.Read(file, problems));
        }
        family.AddFarSides();
        foreach (string file in recipes)
        {
            foreach (var (line, drawing) in family.Cook(file))
            {
                Add(file, line, drawing);
            }
        }
        return drawings;

        // a recipe may show what belongs to another collection, as "food/Apple"
        Drawing? FindElsewhere(string name)
        {
            string[] parts = name.Split('/');
            return parts[0] != Name && others.TryGetValue(parts[0], out var other)
                ? other.Drawn(dye, problems).GetValueOrDefault(parts[1])
                : null;
        }

        void Add(string file, int line, Drawing drawing)
        {
            if (!names.Add(drawing.Name))
            {
                problems.Add(file, line, $"{Name} has a second {drawing.Name}");
            }
            drawings.Add(drawing);
        }
    }
}
