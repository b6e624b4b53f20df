using System.Collections;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Names numbered by their index. Index 0 is always "None" or "Default".</summary>
public sealed class NameList : IReadOnlyList<string>
{
    private readonly List<string> names;
    private readonly TemplateRef?[] templates;

    public NameList(string kind, List<string> names)
    {
        Kind = kind;
        this.names = names;
        templates = new TemplateRef?[names.Count];
        Table = new(names.Select((name, id) => KeyValuePair.Create(name, id)));
    }

    public string Kind { get; }
    public int Count => names.Count;

    /// <summary>The same names, for the content reader.</summary>
    public NameTable Table { get; }

    public string this[int id] => names[id];

    /// <summary>The name of a number, or the number itself if it has none.</summary>
    public string NameOf(int id) => id >= 0 && id < names.Count ? names[id] : id.ToString();

    /// <summary>The template of a number; null for 0, which stands for nothing, and for numbers without a name.</summary>
    public TemplateRef? TemplateOf(int id) =>
        id > 0 && id < names.Count ? templates[id] ??= new($"{Kind}/{names[id]}") : null;

    public IEnumerator<string> GetEnumerator() => names.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
