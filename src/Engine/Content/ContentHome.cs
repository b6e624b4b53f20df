namespace Marigold.Engine;

/// <summary>Finds the content folder. It is next to the published game, and in a parent folder of a development build.</summary>
public static class ContentHome
{
    public static bool Exists => Search() is not null;

    public static string Find() => Search() ?? throw new DirectoryNotFoundException($"There is no content at or above {AppContext.BaseDirectory}");

    private static string? Search()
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
