using System.Globalization;

namespace Marigold.Engine.Synth;

/// <summary>
/// A value from a recipe that can change over time. It is written as a number "420", a note "C5", a random value from a range
/// "400..460" or a choice "C5|E5|G5", or a sequence of such points: "300..340>900>500".
/// </summary>
public sealed class Curve(params double[] points)
{
    private readonly double[] logarithms = Array.ConvertAll(points, Math.Log);

    public static Curve Parse(string text, Random random) =>
        new(Array.ConvertAll(text.Split('>'), point => Pick(point, random)));

    /// <summary>The value at a time from 0 (start) to 1 (end).</summary>
    public double At(double t) => Interpolate(points, t);

    /// <summary>Like <see cref="At"/>, but interpolated logarithmically, as suits frequencies.</summary>
    public double Hertz(double t) => points.Length == 1 ? points[0] : Math.Exp(Interpolate(logarithms, t));

    public Curve Times(double factor) => new(Array.ConvertAll(points, point => point * factor));

    private static double Pick(string text, Random random)
    {
        string[] choices = text.Split('|');
        double[] ends = Array.ConvertAll(choices[random.Next(choices.Length)].Split(".."), Number);
        return ends[0] + (ends[^1] - ends[0]) * random.NextDouble();
    }

    private static double Number(string text) =>
        Note.IsNote(text) ? Note.Hertz(Note.Parse(text)) : double.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>Interpolates smoothly between all points (Catmull-Rom).</summary>
    private static double Interpolate(double[] points, double t)
    {
        if (points.Length == 1)
        {
            return points[0];
        }
        double position = Math.Clamp(t, 0, 1) * (points.Length - 1);
        int i = Math.Min((int)position, points.Length - 2);
        double x = position - i;
        double from = points[i];
        double to = points[i + 1];
        double enter = (to - points[Math.Max(i - 1, 0)]) / 2;
        double leave = (points[Math.Min(i + 2, points.Length - 1)] - from) / 2;
        double difference = to - from;
        return from + x * (enter + x * (3 * difference - 2 * enter - leave + x * (enter + leave - 2 * difference)));
    }
}
