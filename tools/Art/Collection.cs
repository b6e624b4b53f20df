using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Marigold.Engine;

namespace Marigold.Art;

/// <summary>
/// A set of pictures such as "food": the drawings of its sheets, and pictures that recipes combine from pieces. A large collection may
/// be a folder of several sheets or recipe files.
/// </summary>
public sealed partial class Collection(string name)
{
    /// <summary>Raise this whenever a change to this tool alters how drawings are painted, so that all of them are painted again.</summary>
    public const byte Style = 7;

    private IReadOnlyDictionary<string, Collection> allCollections = new Dictionary<string, Collection>();
    private readonly List<string> sheets = [];
    private readonly List<string> pieces = [];
    private readonly List<string> recipes = [];
    private Dictionary<string, Drawing>? drawingsByName;

    public string Name { get; } = name;

    /// <summary>Pixels per unit of a drawing: sharp in a window 1080 pixels high, which shows 720 units.</summary>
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
            collection.allCollections = found;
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

    /// <summary>A hash of all files from which the pictures are made.</summary>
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

    /// <summary>The other collections whose pictures the recipes use, directly or through another collection's recipes.</summary>
    private IEnumerable<Collection> Borrowed()
    {
        var found = new SortedSet<string>(StringComparer.Ordinal);
        void Search(Collection collection)
        {
            foreach (string name in collection.recipes.SelectMany(File.ReadLines).SelectMany(line => CollectionNames().Matches(line)).Select(match => match.Value))
            {
                if (name != Name && allCollections.TryGetValue(name, out var other) && found.Add(name))
                {
                    Search(other);
                }
            }
        }
        Search(this);
        return found.Select(name => allCollections[name]);
    }

    [GeneratedRegex(@"(?<= )[a-z-]+(?=/)")]
    private static partial Regex CollectionNames();

    private Dictionary<string, Drawing> DrawingsByName(Dye dye, Problems problems)
    {
        lock (this)
        {
            return drawingsByName ??= ReadWithoutRims(dye, problems).ToDictionary(drawing => drawing.Name);
        }
    }

    /// <summary>All drawings in the order of the sheets, so that neighbours end up on the same page.</summary>
    public IReadOnlyList<Drawing> ReadDrawings(Dye dye, Problems problems)
    {
        var drawings = ReadWithoutRims(dye, problems);
        return IsLetters ? [.. drawings.SelectMany(Rim.AddTo)] : drawings;
    }

    private List<Drawing> ReadWithoutRims(Dye dye, Problems problems)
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
            foreach (var (line, drawing) in family.ReadRecipes(file))
            {
                Add(file, line, drawing);
            }
        }
        return drawings;

        // Recipes can use pictures of other collections, such as "food/Apple".
        Drawing? FindElsewhere(string name)
        {
            string[] parts = name.Split('/');
            return parts[0] != Name && allCollections.TryGetValue(parts[0], out var other)
                ? other.DrawingsByName(dye, problems).GetValueOrDefault(parts[1])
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
