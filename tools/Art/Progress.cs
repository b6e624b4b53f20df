namespace Marigold.Art;

/// <summary>Prints how many pictures are painted so far, if there are many.</summary>
internal sealed class Progress(int pictures)
{
    /// <summary>Fewer pictures are painted so quickly that they need no progress report.</summary>
    private const int MinPictures = 1000;
    private const int Lines = 10;

    private int painted;
    private int printed;

    /// <summary>Counts one more painted picture.</summary>
    public void Add()
    {
        lock (this)
        {
            painted++;
            int step = Console.IsOutputRedirected ? pictures / Lines : 20;
            if (pictures >= MinPictures && (painted >= printed + step || painted == pictures))
            {
                printed = painted;
                string line = $"Painted {painted} of {pictures} pictures";
                Console.Write(Console.IsOutputRedirected ? $"{line}\n" : painted < pictures ? $"\r{line}" : $"\r{line}\n");
            }
        }
    }
}
