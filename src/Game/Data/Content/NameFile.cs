using System.Globalization;

namespace Marigold.Game;

/// <summary>Lists of names, separated by spaces. "[Food]" starts a list, "Syrup01 .. Syrup08" is a range, and # starts a comment.</summary>
public sealed class NameFile
{
    private readonly Dictionary<string, NameList> lists;

    public NameFile(string text)
    {
        var names = new Dictionary<string, List<string>>();
        List<string> current = [];
        bool isRange = false;
        foreach (string word in text.Split('\n').SelectMany(WordsIn))
        {
            if (word.StartsWith('['))
            {
                names.Add(word.Trim('[', ']'), current = []);
            }
            else if (isRange)
            {
                AddRange(current, word);
            }
            else if (word != "..")
            {
                current.Add(word);
            }
            isRange = word == "..";
        }
        lists = names.ToDictionary(list => list.Key, list => new NameList(list.Key, list.Value));
    }

    public IReadOnlyDictionary<string, NameList> Lists => lists;

    public NameList this[string kind] => lists[kind];

    /// <summary>Every name with its kind: "Dog/PugDog".</summary>
    public IEnumerable<string> Paths => lists.Values.SelectMany(list => list.Select(name => $"{list.Kind}/{name}"));

    public bool TryFind(string path, out string kind, out int id)
    {
        (kind, id) = ("", 0);
        return path.Split('/') is [var list, var name] && lists.ContainsKey(kind = list) && lists[list].Table.TryFind(name, out id);
    }

    /// <summary>The words of a line, without its comment.</summary>
    private static string[] WordsIn(string line) => line.Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Adds the names of a range, which starts at the last name in the list.</summary>
    private static void AddRange(List<string> names, string last)
    {
        string stem = last.TrimEnd("0123456789".ToCharArray());
        int width = names[^1].Length - stem.Length;
        int from = int.Parse(names[^1].AsSpan(stem.Length), CultureInfo.InvariantCulture) + 1;
        int to = int.Parse(last.AsSpan(stem.Length), CultureInfo.InvariantCulture);
        for (int number = from; number <= to; number++)
        {
            names.Add(stem + number.ToString(CultureInfo.InvariantCulture).PadLeft(width, '0'));
        }
    }
}
