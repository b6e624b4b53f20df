using System.Numerics;

namespace Marigold.Engine;

/// <summary>Random numbers. The same seed gives the same game.</summary>
public sealed class Dice(int seed)
{
    /// <summary>As many as a float can tell apart.</summary>
    private const int Shares = 1 << 24;

    private readonly Random random = new(seed);

    /// <summary>Both ends can come up.</summary>
    public float Range(float from, float to) => to <= from ? from : from + (to - from) * (random.Next(Shares) / (float)(Shares - 1));

    /// <summary>The upper end never comes up; an empty range gives its lower end.</summary>
    public int Range(int from, int to) => to <= from ? from : random.Next(from, to);

    /// <summary>Whether something happens that has so many chances in a hundred.</summary>
    public bool Happens(float percent) => random.NextDouble() * 100 < percent;

    public T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    /// <summary>One of them, each with its own chance; none if there is nothing.</summary>
    public T? Pick<T>(IReadOnlyDictionary<T, float> chances) where T : class => chances.Keys.ElementAtOrDefault(PickIndex(chances.Values));

    /// <summary>A place in a list of chances; the first if none of them has any.</summary>
    public int PickIndex(IEnumerable<float> chances)
    {
        float drawn = Range(0, chances.Sum());
        int place = 0;
        foreach (float chance in chances)
        {
            drawn -= chance;
            if (drawn <= 0)
            {
                return place;
            }
            place++;
        }
        return 0;
    }

    /// <summary>One of them, each with its own chance in percent. Of several one always comes up, one that is alone may not.</summary>
    public T? Draw<T>(IReadOnlyList<T> list, Func<T, float> chance) where T : class =>
        list is [var only] && !Happens(chance(only)) ? null : list.ElementAtOrDefault(PickIndex(list.Select(chance)));

    public Vector2 InCircle(float radius)
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return new Vector2(cos, sin) * (radius * MathF.Sqrt(Range(0f, 1f)));
    }

    public void Shuffle<T>(Span<T> list) => random.Shuffle(list);
}
