namespace Marigold.Engine.Score;

/// <summary>Turns a tune into its sister for the night: the same song, slower and by other instruments.</summary>
public sealed class NightSister
{
    private readonly Settings settings = new();
    private readonly Dictionary<string, (string Name, double Volume)> instruments = [];

    /// <summary>
    /// Reads the rules: settings of the tune, then for each instrument who plays its part, as "guitar : harp vol -4"; one with
    /// nobody behind the colon is silent, one without a rule goes on.
    /// </summary>
    public static NightSister Read(string text)
    {
        var sister = new NightSister();
        Lines.Read(text, (line, words) =>
        {
            if (words.Length > 1 && words[1] == ":")
            {
                sister.AddPlayer(words[0], words[2..]);
                return;
            }
            for (int i = 0; i + 1 < words.Length; i += 2)
            {
                sister.settings.Set(words[i], words[i + 1]);
            }
        });
        return sister;
    }

    public Tune Of(Tune tune) => tune with
    {
        Tempo = tune.Tempo * settings.Fixed("tempo", 1),
        Swing = tune.Swing * settings.Fixed("swing", 1),
        Room = settings.Fixed("room", tune.Room),
        Loud = settings.Fixed("loud", tune.Loud),
        Parts = [.. tune.Parts.Select(part => part with { Lines = [.. part.Lines.Select(Replace).OfType<TuneLine>()] })],
    };

    private void AddPlayer(string instrument, string[] player)
    {
        var volume = new Settings();
        if (player.Length == 3)
        {
            volume.Set(player[1], player[2]);
        }
        instruments.Add(instrument, (player.Length > 0 ? player[0] : "", volume.Fixed("vol", 0)));
    }

    private TuneLine? Replace(TuneLine line)
    {
        if (!instruments.TryGetValue(line.Name, out var player))
        {
            return line;
        }
        return player.Name == "" ? null : line with { Name = player.Name, Volume = line.Volume + player.Volume };
    }
}
