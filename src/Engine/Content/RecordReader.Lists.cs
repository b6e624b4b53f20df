using System.Collections;

namespace Marigold.Engine;

// Lists, lists with named places, maps, and records inside records.
public sealed partial class RecordReader
{
    private ValueReader? ListReader(Type type)
    {
        bool isList = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
        var item = isList ? type.GetGenericArguments()[0] : type.GetElementType();
        if (item is null)
        {
            return null;
        }
        var listType = typeof(List<>).MakeGenericType(item);
        return (Node node, ref object? value, Place place) =>
        {
            var list = (IList)Activator.CreateInstance(listType)!;
            if (node.IsMap && place.Member.KeyedBy is { } keys)
            {
                foreach (object? old in (IEnumerable?)value ?? Array.Empty<object>())
                {
                    list.Add(old);
                }
                FillNamedPlaces(list, item, node, keys, place);
            }
            else if (node.IsList)
            {
                FillList(list, item, node, place);
            }
            else
            {
                string form = place.Member.KeyedBy is null ? "a list" : "a list or a map of names";
                return Refuse(node, $"\"{place.Member.Name}\" must be {form}, not {Quote(node)}.");
            }
            value = type.IsArray ? ToArray(list, item) : list;
            return true;
        };
    }

    private void FillList(IList list, Type item, Node node, Place place)
    {
        foreach (var written in node.Items)
        {
            object? value = null;
            if (written.IsEmpty)
            {
                Problems.Add(written, $"\"{place.Member.Name}\" has an empty entry.");
            }
            else if (ReaderOf(item)(written, ref value, place))
            {
                list.Add(value);
            }
        }
    }

    /// <summary>Changes only the places that are named; new ones before them get default values.</summary>
    private void FillNamedPlaces(IList list, Type item, Node node, KeyedByAttribute keys, Place place)
    {
        var names = keys.Enumeration is null ? Names.Find(keys.Table!, place.Record, place.Reading.Owner) : NameTable.Of(keys.Enumeration);
        var each = node.Find(Each);
        foreach (var (name, line, written) in node.Entries.Where(entry => entry.Key != Each))
        {
            if (!names.TryFind(name, out int index) || index < 0)
            {
                Problems.Add(node.File, line, $"\"{name}\" isn't known in \"{place.Member.Name}\".{Spelling.Hint(name, names.Names)}");
                continue;
            }
            while (list.Count <= index)
            {
                list.Add(NewItem(item));
            }
            object? value = list[index];
            if (each is not null)
            {
                ReaderOf(item)(each, ref value, place);
            }
            if (!written.IsEmpty)
            {
                ReaderOf(item)(written, ref value, place);
            }
            else if (each is null && !RecordType.IsRecord(item))
            {
                Problems.Add(written, $"\"{name}\" is empty.");
            }
            list[index] = value;
        }
    }

    /// <summary>A map whose keys are texts, or anything else that can be written as one.</summary>
    private ValueReader? MapReader(Type type)
    {
        if (!type.IsGenericType || type.GetGenericTypeDefinition() != typeof(Dictionary<,>))
        {
            return null;
        }
        var (keyType, item) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        return (Node node, ref object? value, Place place) =>
        {
            if (!node.IsMap)
            {
                return Refuse(node, $"\"{place.Member.Name}\" must be a map, not {Quote(node)}.");
            }
            var map = (IDictionary)(value ?? Activator.CreateInstance(type)!);
            foreach (var (name, line, written) in node.Entries)
            {
                object? key = null;
                if (!ReaderOf(keyType)(Node.Of(node.File, line, name), ref key, place))
                {
                    continue;
                }
                object? entry = map[key!];
                if (written.IsEmpty)
                {
                    Problems.Add(written, $"\"{name}\" is empty.");
                }
                else if (ReaderOf(item)(written, ref entry, place))
                {
                    map[key!] = entry;
                }
            }
            value = map;
            return true;
        };
    }

    /// <summary>
    /// A small value such as a pair is the list of what its constructor takes: "[1, 3]"; where another constructor takes one part
    /// only, that may stand alone.
    /// </summary>
    private ValueReader? PartsReader(Type type)
    {
        var parts = type.IsValueType ? type.GetConstructors().Select(made => made.GetParameters()).MaxBy(taken => taken.Length) : null;
        if (parts is not { Length: > 1 })
        {
            return null;
        }
        string form = $"[{string.Join(", ", parts.Select(part => part.Name))}]";
        bool canStandAlone = type.GetConstructor([parts[0].ParameterType]) is not null;
        return (Node node, ref object? value, Place place) =>
        {
            bool standsAlone = canStandAlone && node.Text is not null;
            var written = standsAlone ? [node] : node.Items;
            if (!standsAlone && written.Count != parts.Length)
            {
                return Refuse(node, $"\"{place.Member.Name}\" must be {form}, not {Quote(node)}.");
            }
            object?[] values = new object?[written.Count];
            for (int i = 0; i < values.Length; i++)
            {
                if (!ReaderOf(parts[i].ParameterType)(written[i], ref values[i], place))
                {
                    return false;
                }
            }
            value = Activator.CreateInstance(type, values);
            return true;
        };
    }

    private ValueReader RecordValueReader(Type type)
    {
        if (!RecordType.IsRecord(type))
        {
            return (Node node, ref object? value, Place place) => Refuse(node, $"content can't write \"{place.Member.Name}\".");
        }
        return (Node node, ref object? value, Place place) =>
        {
            value ??= Activator.CreateInstance(type)!;
            return FillMembers(value, node, place.Reading);
        };
    }

    private static Array ToArray(IList list, Type item)
    {
        var array = Array.CreateInstance(item, list.Count);
        list.CopyTo(array, 0);
        return array;
    }

    private static object? NewItem(Type item) =>
        item == typeof(string) ? "" : item.IsValueType || RecordType.IsRecord(item) ? Activator.CreateInstance(item) : null;
}
