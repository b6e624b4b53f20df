using System.Globalization;
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>The settings in a line of a recipe or a tune, such as "vol -3 at 0.1..0.2".</summary>
internal sealed class Settings
{
    private readonly Dictionary<string, string> values;

    public Settings() => values = [];

    public Settings(Settings others) => values = new(others.values);

    /// <summary>Throws if a value is invalid. Called while reading, so that the error can name the line.</summary>
    public static void Check(string value) => Curve.Parse(value, Random.Shared);

    public void Set(string name, string value)
    {
        Check(value);
        values[name] = value;
    }

    /// <summary>Sets a value that must be constant.</summary>
    public void SetNumber(string name, string value) =>
        values[name] = double.TryParse(value, CultureInfo.InvariantCulture, out _)
            ? value
            : throw new FormatException($"'{name}' must be a number, not '{value}'");

    public void SetWord(string name, string value) => values[name] = value;

    /// <summary>A constant value.</summary>
    public double GetNumber(string name, double fallback) =>
        values.TryGetValue(name, out string? text) ? double.Parse(text, CultureInfo.InvariantCulture) : fallback;

    /// <summary>A value that can be random, from a range or a choice.</summary>
    public double PickNumber(string name, double fallback, Random random) => GetCurve(name, random)?.At(0) ?? fallback;

    /// <summary>A value that can change over time.</summary>
    public Curve? GetCurve(string name, Random random) =>
        values.TryGetValue(name, out string? text) ? Curve.Parse(text, random) : null;

    public string GetWord(string name, string fallback) => values.GetValueOrDefault(name, fallback);
}
