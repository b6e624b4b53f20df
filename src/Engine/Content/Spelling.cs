namespace Marigold.Engine;

/// <summary>Suggests the name that was probably meant.</summary>
internal static class Spelling
{
    /// <summary>Returns " Did you mean "apple"?" if a known name is similar to the written one, otherwise an empty text.</summary>
    public static string Hint(string written, IEnumerable<string> known)
    {
        string? best = null;
        int bestDistance = Math.Max(1, written.Length / 3) + 1;
        foreach (string name in known)
        {
            int distance = Math.Abs(name.Length - written.Length) < bestDistance ? Distance(written, name) : bestDistance;
            if (distance < bestDistance)
            {
                bestDistance = distance;
                best = name;
            }
        }
        return best is null ? "" : $" Did you mean \"{best}\"?";
    }

    /// <summary>The number of letters to add, drop, change or swap with their neighbour to turn a into b, ignoring case.</summary>
    private static int Distance(string a, string b)
    {
        int[] before = new int[b.Length + 1];
        int[] last = new int[b.Length + 1];
        int[] current = new int[b.Length + 1];
        for (int j = 0; j <= b.Length; j++)
        {
            last[j] = j;
        }
        for (int i = 1; i <= a.Length; i++)
        {
            current[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int change = Same(a[i - 1], b[j - 1]) ? 0 : 1;
                current[j] = Math.Min(last[j - 1] + change, Math.Min(last[j], current[j - 1]) + 1);
                if (i > 1 && j > 1 && Same(a[i - 1], b[j - 2]) && Same(a[i - 2], b[j - 1]))
                {
                    current[j] = Math.Min(current[j], before[j - 2] + 1);
                }
            }
            (before, last, current) = (last, current, before);
        }
        return last[b.Length];
    }

    private static bool Same(char a, char b) => char.ToLowerInvariant(a) == char.ToLowerInvariant(b);
}
