/*
 * Turns a content node into the value of a member, using one delegate per type kept in the readers
 * dictionary. ReadMember asks ReaderOf for the delegate of the member's type, passes the current
 * value by reference and writes it back only if the delegate returns true. The constructor
 * registers the simple types and the named assets up front; for other types MakeReader builds a
 * reader on first use and ReaderOf caches it. The methods here that reject a node do so through
 * Refuse, which reports the problem and returns false.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;

namespace Marigold.Engine;

// Chooses a reader for each type, and reads simple values.
public sealed partial class RecordReader
{
    /// <summary>Reads the node into the value, or reports a problem and returns false.</summary>
    private delegate bool ValueReader(Node node, ref object? value, ValueTarget target);

    /// <summary>
    /// Func can't have an out parameter, so Plain needs a delegate type of its own.
    /// </summary>
    private delegate bool TryParse<T>(string text, out T value);

    /// <summary>
    /// AddText and AddNamed overwrite the entry of a type, whereas ReaderOf only fills in a missing
    /// one.
    /// </summary>
    private readonly ConcurrentDictionary<Type, ValueReader> readers = [];

    /// <summary>Lets content write a record of this type as a text, too, such as "Food/Apple".</summary>
    /// <param name="read">Returns null for an unknown text.</param>
    /// <param name="known">All known texts, for spelling suggestions.</param>
    public void AddText<T>(Func<string, T?> read, Func<IEnumerable<string>>? known = null) where T : class
    {
        // Uses MakeReader rather than ReaderOf, so a second call for the same type replaces the
        // earlier text reader instead of wrapping it.
        var plain = MakeReader(typeof(T));
        readers[typeof(T)] = (node, ref value, target) =>
        {
            if (node.Text is null)
            {
                return plain(node, ref value, target);
            }
            if (read(node.Text) is not { } found)
            {
                return Refuse(node, $"there is no {typeof(T).Name} {node.Quoted}.{Spelling.Hint(node.Text, known?.Invoke() ?? [])}");
            }
            value = found;
            return true;
        };
    }

    /// <summary>Lets content refer to pictures, sounds and the like by name. Without a library every name is accepted.</summary>
    private void AddNamed<T>(Func<string, T?> find, Func<IEnumerable<string>?> names) where T : class =>
        readers[typeof(T)] = (node, ref value, target) =>
        {
            // This overwrites the caller's value even if the node is refused below; ReadMember
            // ignores it when the result is false.
            value = node.Text is null ? null : find(node.Text);
            // Without a library names() is null, so an unknown name passes and the member becomes
            // null. None and Blank may give null even when there is a library.
            if (value is null && node.Text is not (None or PictureLibrary.Blank) && names() is { } known)
            {
                return Refuse(node, $"there is no {typeof(T).Name.ToLowerInvariant()} {node.Quoted}.{Spelling.Hint(node.Text ?? "", known)}");
            }
            return true;
        };

    private ValueReader ReaderOf(Type type) => readers.GetOrAdd(type, MakeReader);

    private void AddSimpleValues()
    {
        readers[typeof(string)] = Plain<string>("a text", TryText);
        readers[typeof(bool)] = Plain<bool>("yes or no", TryYes);
        readers[typeof(int)] = ReadInt;
        readers[typeof(long)] = Plain<long>("a whole number", TryLong);
        readers[typeof(float)] = Plain<float>("a number", TryFloat);
        readers[typeof(double)] = Plain<double>("a number", TryDouble);
        readers[typeof(Color)] = ReadColor;
        readers[typeof(Vector2)] = ReadVector2;
        readers[typeof(Vector3)] = ReadVector3;
        readers[typeof(Callback)] = ReadCallback;
    }

    /// <summary>
    /// Doesn't look up the type itself in readers, only the inner type of a nullable: int? gets the
    /// reader of int, so a member of type int? accepts and refuses the same texts.
    /// </summary>
    private ValueReader MakeReader(Type type)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner)
        {
            return ReaderOf(inner);
        }
        if (type.IsEnum)
        {
            return type.IsDefined(typeof(FlagsAttribute), false) ? FlagsReader(type) : EnumReader(type);
        }
        if (typeof(Instance).IsAssignableFrom(type))
        {
            return LinkReader(type);
        }
        // The first three return null for a type that isn't theirs, so the order decides, and
        // RecordValueReader gets whatever is left.
        return ListReader(type) ?? MapReader(type) ?? StructReader(type) ?? RecordValueReader(type);
    }

    private ValueReader Plain<T>(string what, TryParse<T> parse) => (node, ref value, target) =>
    {
        if (node.Text is null || !parse(node.Text, out var parsed))
        {
            return Refuse(node, $"\"{target.Name}\" must be {what}, not {node.Quoted}.");
        }
        value = parsed;
        return true;
    };

    /// <summary>
    /// Tries a single number first: 5 gives (5, 5), while [3, 4] gives (3, 4).
    /// </summary>
    private bool ReadVector2(Node node, ref object? value, ValueTarget target)
    {
        if (TryFloat(node.Text, out float both))
        {
            value = new Vector2(both);
            return true;
        }
        if (!TryNumbers(node, 2, out var parts))
        {
            return Refuse(node, $"\"{target.Name}\" must be [x, y] or one number for both.");
        }
        value = parts.AsVector2();
        return true;
    }

    private bool ReadVector3(Node node, ref object? value, ValueTarget target)
    {
        // The second attempt starts afresh because TryNumbers resets parts. With two numbers z
        // stays 0, so [4, 5] gives (4, 5, 0).
        if (!TryNumbers(node, 2, out var parts) && !TryNumbers(node, 3, out parts))
        {
            return Refuse(node, $"\"{target.Name}\" must be [x, y] or [x, y, z].");
        }
        value = parts;
        return true;
    }

    /// <summary>
    /// Needs exactly count items, and count can be at most 3 because the numbers are collected in a
    /// Vector3. After a failure parts may be half filled, so callers must check the result first.
    /// </summary>
    private static bool TryNumbers(Node node, int count, out Vector3 parts)
    {
        parts = default;
        bool isValid = node.Items.Count == count;
        for (int i = 0; i < count && isValid; i++)
        {
            isValid = TryFloat(node.Items[i].Text, out float part);
            parts[i] = part;
        }
        return isValid;
    }

    private static bool TryText(string text, out string value)
    {
        value = text;
        return true;
    }

    /// <summary>
    /// The result tells whether the text is valid, not what it means: "no" returns true with a
    /// value of false. Case matters, so "Yes" is refused.
    /// </summary>
    private static bool TryYes(string text, out bool value)
    {
        value = text == "yes";
        return text is "yes" or "no";
    }

    /// <summary>
    /// Accepts digits with an optional sign in front, such as -5. Spaces, separators, decimals and
    /// numbers too large for a long are refused.
    /// </summary>
    private static bool TryLong(string text, out long value) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);

    /// <summary>
    /// Accepts decimals and exponents, so 1e3 is 1000, always with a point whatever the system's
    /// culture. The check for finite values keeps out NaN and infinity, which TryParse accepts.
    /// Null returns false.
    /// </summary>
    private static bool TryFloat(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    private static bool TryDouble(string text, out double value) =>
        double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && double.IsFinite(value);

    private bool ReadInt(Node node, ref object? value, ValueTarget target)
    {
        // A member marked with Id is written as a name and stores the number that its name table
        // gives.
        if (target.Member.Id is { } id)
        {
            if (!TryName(node, NamesFrom(id.Table, id.Enumeration, target), target, out int number))
            {
                return false;
            }
            value = number;
            return true;
        }
        if (!int.TryParse(node.Text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int plain))
        {
            return Refuse(node, $"\"{target.Name}\" must be a whole number, not {node.Quoted}.");
        }
        value = plain;
        return true;
    }

    private ValueReader EnumReader(Type type)
    {
        // Looked up once when the reader is made, then shared by all values of this enumeration.
        var names = NameTable.Of(type);
        return (node, ref value, target) =>
        {
            if (!TryName(node, names, target, out int number))
            {
                return false;
            }
            value = Enum.ToObject(type, number);
            return true;
        };
    }

    /// <summary>Reads a flag's name, or a list of them.</summary>
    private ValueReader FlagsReader(Type type)
    {
        var names = NameTable.Of(type);
        return (node, ref value, target) =>
        {
            // Starts at 0 rather than at the current value, so the written flags replace the
            // default instead of adding to it. Flags 1 and 4 give 5, and repeating one changes
            // nothing.
            int all = 0;
            foreach (var item in node.IsList ? node.Items : [node])
            {
                if (!TryName(item, names, target, out int flag))
                {
                    return false;
                }
                all |= flag;
            }
            value = Enum.ToObject(type, all);
            return true;
        };
    }

    /// <summary>Returns the names that an attribute refers to: those of an enumeration, or a table of the game.</summary>
    private NameTable NamesFrom(string? table, Type? enumeration, ValueTarget target) =>
        enumeration is null ? Names.Find(table!, target.Record, target.Reading.Owner) : NameTable.Of(enumeration);

    /// <summary>
    /// Shared by Id numbers, enumerations and flags. Refuse returns false, so the last expression
    /// is true only if the name was found.
    /// </summary>
    private bool TryName(Node node, NameTable names, ValueTarget target, out int number)
    {
        if (node.Text is null)
        {
            number = 0;
            return Refuse(node, $"\"{target.Name}\" must be a name, not {node.Quoted}.");
        }
        return names.TryFind(node.Text, out number)
            || Refuse(node, $"\"{node.Text}\" isn't known in \"{target.Name}\".{Spelling.Hint(node.Text, names.Names)}");
    }

    private bool ReadColor(Node node, ref object? value, ValueTarget target)
    {
        // The palette is created by the first colour that is read. AddSimpleValues can therefore
        // register this method before the constructor has set the field.
        if (!palette.Value.TryRead(node.Text ?? "", out var color))
        {
            return Refuse(node, $"{node.Quoted} isn't a colour.{Spelling.Hint(node.Text ?? "", palette.Value.Names)}");
        }
        value = color;
        return true;
    }

    /// <summary>
    /// Always returns false, so that a reader can report a problem and fail in one statement.
    /// </summary>
    private bool Refuse(Node node, string problem)
    {
        Problems.Add(node, problem);
        return false;
    }
}
