using System.Numerics;

namespace Marigold.Engine;

/// <summary>A random number generator. The same seed always gives the same game.</summary>
public sealed class Dice(int seed)
{
    /// <summary>The number of steps from 0 to 1, as many as a float can tell apart.</summary>
    private const int Steps = 1 << 24;

    private readonly Random random = new(seed);

    /// <summary>Returns a number in the range, including both ends.</summary>
    public float Range(float from, float to) => to <= from ? from : from + (to - from) * (random.Next(Steps) / (float)(Steps - 1));

    /// <summary>Returns a whole number in the range, excluding the upper end. An empty range gives its lower end.</summary>
    public int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    /// <summary>Returns true with this probability in percent.</summary>
    public bool Happens(float percent) => random.NextDouble() * 100 < percent;

    public T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    /// <summary>Picks a key by its chance, relative to those of the others. Returns null if there are none.</summary>
    public T? Pick<T>(IReadOnlyDictionary<T, float> chances) where T : class => chances.Keys.ElementAtOrDefault(PickIndex(chances.Values));

    /// <summary>Picks an index from a list of relative chances. Returns 0 if all chances are 0.</summary>
    public int PickIndex(IEnumerable<float> chances)
    {
        float drawn = Range(0, chances.Sum());
        int index = 0;
        foreach (float chance in chances)
        {
            drawn -= chance;
            if (drawn <= 0)
            {
                return index;
            }
            index++;
        }
        return 0;
    }

    /// <summary>Picks an entry by its chance in percent. One of several is always picked, but a single one can fail.</summary>
    public T? Draw<T>(IReadOnlyList<T> list, Func<T, float> chance) where T : class =>
        list is [var only] && !Happens(chance(only)) ? null : list.ElementAtOrDefault(PickIndex(list.Select(chance)));

    public Vector2 InCircle(float radius)
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * (radius * MathF.Sqrt(Range(0f, 1f)));
    }

    public void Shuffle<T>(Span<T> list) => random.Shuffle(list);
}
