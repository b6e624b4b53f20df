/*
 * Wraps a dictionary that is filled in the constructor and then only read; tables built from
 * enumerations are made on first request and shared through a static cache.
 */
using System.Collections.Concurrent;

namespace Marigold.Engine;

/// <summary>Maps names to numbers, as an enumeration does.</summary>
public sealed class NameTable
{
    private static readonly ConcurrentDictionary<Type, NameTable> enumerations = [];

    private readonly Dictionary<string, int> values = [];

    public NameTable(IEnumerable<KeyValuePair<string, int>> names)
    {
        foreach (var (name, value) in names)
        {
            // A name that occurs twice keeps its last number.
            values[name] = value;
        }
    }

    public IEnumerable<string> Names => values.Keys;

    public bool TryFind(string name, out int value) => values.TryGetValue(name, out value);

    /// <summary>
    /// Two enumeration names with the same number both stay usable; a number outside the range of
    /// int makes the conversion throw.
    /// </summary>
    public static NameTable Of(Type enumeration) => enumerations.GetOrAdd(
        enumeration,
        type => new(Enum.GetNames(type).Select(name => KeyValuePair.Create(name, Convert.ToInt32(Enum.Parse(type, name))))));
}
