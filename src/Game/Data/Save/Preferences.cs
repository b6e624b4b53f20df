using System.Globalization;
using System.Numerics;
using System.Text;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Values by text key. They are kept in memory, and written to the disk together when they are flushed.</summary>
public sealed class Preferences
{
    private readonly SaveFile? file;
    private readonly Dictionary<string, string> values = [];
    private readonly Lock writeLock = new();
    private string? pending;

    /// <summary>Without a file, the values are lost when the process ends.</summary>
    public Preferences(SaveFile? file = null)
    {
        this.file = file;
        var text = (file?.Read() ?? "").AsSpan();
        foreach (var range in text.Split('\n'))
        {
            var line = text[range];
            int equals = line.IndexOf('=');
            if (equals > 0)
            {
                values[line[..equals].ToString()] = line[(equals + 1)..].ToString();
            }
        }
    }

    public int Count => values.Count;

    /// <summary>Whether the last write to the disk failed.</summary>
    public bool HasWriteFailed { get; private set; }

    public bool Has(string key) => values.ContainsKey(key);

    public void Delete(string key) => values.Remove(key);

    /// <summary>Returns the value of a key, or the fallback if it is missing or isn't a <typeparamref name="T"/>.</summary>
    public T Get<T>(string key, T fallback)
    {
        if (!values.TryGetValue(key, out string? text))
        {
            return fallback;
        }
        if (Read(text, typeof(T)) is T value)
        {
            return value;
        }
        Log.Error($"SAVE : {key} is \"{text}\", which isn't a valid {typeof(T).Name}. Using {fallback} instead.");
        return fallback;
    }

    public void Set<T>(string key, T value) => values[key] = Write(value);

    /// <summary>Writes all values to the disk. If that fails, the file keeps its old values.</summary>
    public void Flush()
    {
        pending = Serialize();
        WritePending();
    }

    /// <summary>Writes all values to the disk in the background, as that can take longer than a frame.</summary>
    public void FlushSoon()
    {
        pending = Serialize();
        Task.Run(WritePending);
    }

    /// <summary>Writes the newest text, unless another thread has already written it.</summary>
    private void WritePending()
    {
        lock (writeLock)
        {
            if (Interlocked.Exchange(ref pending, null) is { } text)
            {
                HasWriteFailed = file?.Write(text) == false;
            }
        }
    }

    private string Serialize()
    {
        var text = new StringBuilder(values.Count * 56);
        foreach (var (key, value) in values)
        {
            text.Append(key).Append('=').Append(value).Append('\n');
        }
        return text.ToString();
    }

    private static string Write(object? value) => value switch
    {
        int number => number.ToString(CultureInfo.InvariantCulture),
        bool yes => yes ? "yes" : "no",
        float number => number.ToString("R", CultureInfo.InvariantCulture),
        DateTime time => time.ToBinary().ToString(CultureInfo.InvariantCulture),
        Vector3 at => string.Create(CultureInfo.InvariantCulture, $"{at.X:R} {at.Y:R} {at.Z:R}"),
        string text when !text.Contains('\n') => text,
        _ => throw new ArgumentException($"\"{value}\" can't be saved."),
    };

    private static object? Read(string text, Type type)
    {
        if (type == typeof(int))
        {
            return int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : null;
        }
        if (type == typeof(bool))
        {
            return text == "yes" ? true : text == "no" ? false : null;
        }
        if (type == typeof(float))
        {
            return ReadFloat(text);
        }
        if (type == typeof(DateTime))
        {
            return ReadTime(text);
        }
        if (type == typeof(Vector3))
        {
            float?[] parts = text.Split(' ').Select(ReadFloat).ToArray();
            return parts is [{ } x, { } y, { } z] ? new Vector3(x, y, z) : null;
        }
        return text;
    }

    private static float? ReadFloat(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) && float.IsFinite(number) ? number : null;

    private static DateTime? ReadTime(string text)
    {
        try
        {
            return DateTime.FromBinary(long.Parse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture));
        }
        catch (Exception unreadable) when (unreadable is FormatException or OverflowException or ArgumentException)
        {
            return null;
        }
    }
}
