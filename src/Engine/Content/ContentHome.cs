namespace Marigold.Engine;

/// <summary>Finds the folder of content: beside the game that players get, some folders above the one that is being built.</summary>
public static class ContentHome
{
    public static bool IsThere => Look() is not null;

    public static string Find() => Look() ?? throw new DirectoryNotFoundException($"There is no content at or above {AppContext.BaseDirectory}");

    private static string? Look()
    {
        for (string? folder = AppContext.BaseDirectory; folder is not null; folder = Path.GetDirectoryName(folder))
        {
            string content = Path.Combine(folder, "content");
            if (Directory.Exists(Path.Combine(content, "pictures")))
            {
                return content;
            }
        }
        return null;
    }
}
