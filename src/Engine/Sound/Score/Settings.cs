using System.Globalization;
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>Names and values as they are written in a recipe or a tune: "vol -3 at 0.1..0.2".</summary>
internal sealed class Settings
{
    private readonly Dictionary<string, string> values;

    public Settings() => values = [];

    public Settings(Settings others) => values = new(others.values);

    /// <summary>Throws on a wrong value at once, while the line is known in which it stands.</summary>
    public static void Check(string value) => Curve.Draw(value, Random.Shared);

    public void Set(string name, string value)
    {
        Check(value);
        values[name] = value;
    }

    public void SetWord(string name, string value) => values[name] = value;

    /// <summary>A value that is always the same.</summary>
    public double Fixed(string name, double otherwise) =>
        values.TryGetValue(name, out string? text) ? double.Parse(text, CultureInfo.InvariantCulture) : otherwise;

    /// <summary>A value that may be drawn from a range or choice.</summary>
    public double Draw(string name, double otherwise, Random random) => Line(name, random)?.At(0) ?? otherwise;

    /// <summary>A value that may move.</summary>
    public Curve? Line(string name, Random random) =>
        values.TryGetValue(name, out string? text) ? Curve.Draw(text, random) : null;

    public string Word(string name, string otherwise) => values.GetValueOrDefault(name, otherwise);
}
