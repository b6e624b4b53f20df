namespace Marigold.Art;

/// <summary>Tells whoever waits for many pictures how many there are still to come.</summary>
internal sealed class Progress(int pictures)
{
    /// <summary>They are painted sooner than anybody wonders.</summary>
    private const int Few = 1000;
    private const int Lines = 10;

    private int painted;
    private int told;

    /// <summary>One more is painted.</summary>
    public void Add()
    {
        lock (this)
        {
            painted++;
            int step = Console.IsOutputRedirected ? pictures / Lines : 20;
            if (pictures >= Few && (painted >= told + step || painted == pictures))
            {
                told = painted;
                string line = $"Painted {painted} of {pictures} pictures";
                Console.Write(Console.IsOutputRedirected ? $"{line}\n" : painted < pictures ? $"\r{line}" : $"\r{line}\n");
            }
        }
    }
}
