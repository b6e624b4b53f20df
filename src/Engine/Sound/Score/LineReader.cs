namespace Marigold.Engine.Score;

/// <summary>Reads a text line by line. Lines that start with "#" are comments.</summary>
internal static class LineReader
{
    /// <summary>Calls a reader with each line and its words. If it throws a format exception, the line is added to the message.</summary>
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
            catch (FormatException exception)
            {
                throw new FormatException($"Line {number}, '{line.Trim()}': {exception.Message}", exception);
            }
        }
    }

    public static string[] Words(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
