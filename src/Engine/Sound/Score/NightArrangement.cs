namespace Marigold.Engine.Score;

/// <summary>Turns a tune into its version for the night, which is slower and played by other instruments.</summary>
public sealed class NightArrangement
{
    private readonly Settings settings = new();
    private readonly Dictionary<string, (string Name, double Volume)> instruments = [];

    /// <summary>
    /// Reads the rules: settings of the tune, and replacements of instruments, such as "guitar : harp vol -4". If nothing follows the
    /// colon, the instrument is left out. Instruments without a rule stay.
    /// </summary>
    public static NightArrangement Read(string text)
    {
        var arrangement = new NightArrangement();
        LineReader.Read(text, (line, words) =>
        {
            if (words.Length > 1 && words[1] == ":")
            {
                arrangement.AddReplacement(words[0], words[2..]);
                return;
            }
            for (int i = 0; i + 1 < words.Length; i += 2)
            {
                arrangement.settings.Set(words[i], words[i + 1]);
            }
        });
        return arrangement;
    }

    public Tune Arrange(Tune tune) => tune with
    {
        Tempo = tune.Tempo * settings.GetNumber("tempo", 1),
        Swing = tune.Swing * settings.GetNumber("swing", 1),
        Room = settings.GetNumber("room", tune.Room),
        Loud = settings.GetNumber("loud", tune.Loud),
        Parts = [.. tune.Parts.Select(part => part with { Lines = [.. part.Lines.Select(Replace).OfType<TuneLine>()] })],
    };

    private void AddReplacement(string instrument, string[] replacement)
    {
        var volume = new Settings();
        if (replacement.Length == 3)
        {
            volume.Set(replacement[1], replacement[2]);
        }
        instruments.Add(instrument, (replacement.Length > 0 ? replacement[0] : "", volume.GetNumber("vol", 0)));
    }

    private TuneLine? Replace(TuneLine line)
    {
        if (!instruments.TryGetValue(line.Name, out var replacement))
        {
            return line;
        }
        return replacement.Name == "" ? null : line with { Name = replacement.Name, Volume = line.Volume + replacement.Volume };
    }
}
