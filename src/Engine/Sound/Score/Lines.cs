namespace Marigold.Engine.Score;

/// <summary>Text that is written by hand, line by line; "#" begins a comment.</summary>
internal static class Lines
{
    /// <summary>Gives each line with its words to a reader; what the reader can't understand is reported with the line.</summary>
    public static void Read(string text, Action<string, string[]> read)
    {
        int number = 0;
        foreach (string line in text.Split('\n'))
        {
            number++;
            string[] words = Words(line);
            if (words.Length == 0 || words[0].StartsWith('#'))
            {
                continue;
            }
            try
            {
                read(line, words);
            }
            catch (FormatException e)
            {
                throw new FormatException($"Line {number}, '{line.Trim()}': {e.Message}", e);
            }
        }
    }

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
