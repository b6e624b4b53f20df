/*
 * Turns lists, maps and nested maps of content into collections, structs and records. Each factory
 * examines a type and returns a delegate that reads nodes for it; the factories for lists, maps
 * and structs return null if the type has another shape. The delegates call ReaderOf for their
 * items, keys and arguments, so nested types are read recursively. The value passed by reference
 * holds what the member has so far, and each reader decides whether to build on it or to replace
 * it.
 */
using System.Collections;
using System.Runtime.CompilerServices;

namespace Marigold.Engine;

// Readers for lists, lists with named indices, maps, and nested records.
public sealed partial class RecordReader
{
    private ValueReader? ListReader(Type type)
    {
        bool isList = type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
        // Anything but a List<> is asked for its element type, which an array has and an ordinary
        // class doesn't.
        var item = isList ? type.GetGenericArguments()[0] : type.GetElementType();
        if (item is null)
        {
            return null;
        }
        return (node, ref value, target) =>
        {
            var list = new List<object?>();
            if (node.IsMap && target.Member.KeyedBy is { } keys)
            {
                // Starts from a copy of the current items, so those that the map doesn't name
                // survive. Records among them are still the same objects and are changed in place.
                // A plain list, in contrast, replaces everything.
                list.AddRange(((IEnumerable?)value ?? Array.Empty<object>()).Cast<object?>());
                FillNamedItems(list, item, node, keys, target);
            }
            else if (node.IsList)
            {
                FillList(list, item, node, target);
            }
            else
            {
                string form = target.Member.KeyedBy is null ? "a list" : "a list or a map of names";
                return Refuse(node, $"\"{target.Name}\" must be {form}, not {node.Quoted}.");
            }
            value = Reflected.MakeList(type, list);
            return true;
        };
    }

    private void FillList(List<object?> list, Type item, Node node, ValueTarget target)
    {
        foreach (var written in node.Items)
        {
            // Starting from null means that an item takes nothing over from the earlier list. An
            // item that can't be read is left out, so those after it move up by one index.
            object? value = null;
            if (written.IsEmpty)
            {
                Problems.Add(written, $"\"{target.Name}\" has an empty entry.");
            }
            else if (ReaderOf(item)(written, ref value, target))
            {
                list.Add(value);
            }
        }
    }

    /// <summary>Changes only the items that are named. If the list is too short, it is extended with default values.</summary>
    private void FillNamedItems(List<object?> list, Type item, Node node, KeyedByAttribute keys, ValueTarget target)
    {
        var names = NamesFrom(keys.Table, keys.Enumeration, target);
        var each = node.Find(Each);
        foreach (var (name, line, written) in node.Entries.Where(entry => entry.Key != Each))
        {
            // A table can hold negative numbers, which can't be indices, so they are reported like
            // unknown names.
            if (!names.TryFind(name, out int index) || index < 0)
            {
                Problems.Add(node.File, line, $"\"{name}\" isn't known in \"{target.Name}\".{Spelling.Hint(name, names.Names)}");
                continue;
            }
            // With two items and index 4, this adds three, at 2, 3 and 4, so that the index exists
            // below.
            while (list.Count <= index)
            {
                list.Add(NewItem(item));
            }
            object? value = list[index];
            // The shared values go in first, so that the item's own values, read next into the
            // same variable, win. They reach only the items named in this map, not those added to
            // fill a gap.
            if (each is not null)
            {
                ReaderOf(item)(each, ref value, target);
            }
            if (!written.IsEmpty)
            {
                ReaderOf(item)(written, ref value, target);
            }
            else if (each is null && !RecordType.IsRecord(item))
            {
                Problems.Add(written, $"\"{name}\" is empty.");
            }
            list[index] = value;
        }
    }

    /// <summary>Reads a dictionary. Its keys can be texts, or any values that can be written as one.</summary>
    private ValueReader? MapReader(Type type)
    {
        if (!type.IsGenericType || type.GetGenericTypeDefinition() != typeof(Dictionary<,>))
        {
            return null;
        }
        var (keyType, item) = (type.GetGenericArguments()[0], type.GetGenericArguments()[1]);
        return (node, ref value, target) =>
        {
            if (!node.IsMap)
            {
                return Refuse(node, $"\"{target.Name}\" must be a map, not {node.Quoted}.");
            }
            // Unlike a list, an existing dictionary is extended in place, so keys that aren't
            // written keep their entries.
            var map = (IDictionary)(value ?? Reflected.Make(type));
            foreach (var (name, line, written) in node.Entries)
            {
                object? key = null;
                // The key is wrapped as a text node with its own line, so that the ordinary reader
                // for the key type can convert it.
                if (!ReaderOf(keyType)(Node.Of(node.File, line, name), ref key, target))
                {
                    continue;
                }
                // The non-generic indexer gives null for a missing key instead of throwing. A
                // known key passes its present entry on, so a record there is completed rather
                // than made anew.
                object? entry = map[key!];
                if (written.IsEmpty)
                {
                    Problems.Add(written, $"\"{name}\" is empty.");
                }
                else if (ReaderOf(item)(written, ref entry, target))
                {
                    map[key!] = entry;
                }
            }
            value = map;
            return true;
        };
    }

    /// <summary>
    /// Reads a struct from the list of its constructor's arguments, such as "[1, 3]". If another constructor takes the first argument
    /// alone, a single value is accepted, too.
    /// </summary>
    private ValueReader? StructReader(Type type)
    {
        // The constructor with the most parameters defines the written form. Classes, and structs
        // without a constructor of at least two parameters, are left to other readers.
        var parameters = type.IsValueType ? Reflected.Constructors(type).Select(constructor => constructor.GetParameters()).MaxBy(parameters => parameters.Length) : null;
        if (parameters is not { Length: > 1 })
        {
            return null;
        }
        bool hasNames = !type.IsAssignableTo(typeof(ITuple));
        string form = hasNames ? $"[{string.Join(", ", parameters.Select(parameter => parameter.Name))}]" : $"a list of {parameters.Length} values";
        bool acceptsSingleValue = Reflected.HasConstructor(type, parameters[0].ParameterType);
        return (node, ref value, target) =>
        {
            // With constructors (float, float) and (float), the text "2" gives one argument and
            // "[2, 3]" two, but "[2]" is refused: it is a list, and its count isn't 2.
            bool isSingleValue = acceptsSingleValue && node.Text is not null;
            var written = isSingleValue ? [node] : node.Items;
            if (!isSingleValue && written.Count != parameters.Length)
            {
                return Refuse(node, $"\"{target.Name}\" must be {form}, not {node.Quoted}.");
            }
            object?[] values = new object?[written.Count];
            for (int i = 0; i < values.Length; i++)
            {
                if (!ReaderOf(parameters[i].ParameterType)(written[i], ref values[i], target))
                {
                    // One unreadable argument gives up the whole struct, and the member's value
                    // stays as it was.
                    return false;
                }
            }
            value = Reflected.Make(type, values);
            return true;
        };
    }

    private ValueReader RecordValueReader(Type type)
    {
        if (!RecordType.IsRecord(type))
        {
            // Such a type still gets a reader, so the refusal comes only when content writes the
            // member.
            return (node, ref value, target) => Refuse(node, $"content can't write \"{target.Name}\".");
        }
        return (node, ref value, target) =>
        {
            // An existing record is filled in place, so members that aren't written keep their
            // values. It shares the owner's reading, and with it the deferred actions.
            value ??= Reflected.Make(type);
            return FillMembers(value, node, target.Reading);
        };
    }

    /// <summary>
    /// Classes that aren't records, such as links to objects, stay null until content names them.
    /// </summary>
    private static object? NewItem(Type item) =>
        item == typeof(string) ? "" : item.IsValueType || RecordType.IsRecord(item) ? Reflected.Make(item) : null;
}
