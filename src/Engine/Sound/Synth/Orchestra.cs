/*
 * Maps names to ready-made instruments, which differ mostly in the numbers passed to three
 * classes: partials that ring out, tones that are sustained, and filtered noise. Find hands out
 * the same instance each time. This works because Play keeps the state of a hit in local
 * variables, and a new instrument has to do the same or hits would disturb each other.
 */
namespace Marigold.Engine.Synth;

/// <summary>All instruments that recipes and tunes can use.</summary>
public static class Orchestra
{
    /// <summary>
    /// Partials are pairs of a ratio to the played pitch and a level. Only the proportions of the
    /// levels matter, as StruckInstrument divides them by their sum. A ratio just above 1 beats
    /// against the fundamental: 1.004 at 440 Hz gives 1.76 beats per second. Repeating a name here
    /// would silently replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, Instrument> Instruments = new()
    {
        // Struck or plucked: seconds of ringing at A4, damping of overtones, level of the mallet's knock, partials.
        ["wood"] = new StruckInstrument(0.20, 0.4, 0.30, (1, 1), (1.52, 0.7), (2.18, 0.6), (2.93, 0.5), (3.9, 0.3), (5.1, 0.15)),
        ["metal"] = new StruckInstrument(0.70, 0.5, 0.15, (1, 0.8), (1.004, 0.4), (1.51, 0.6), (2.31, 0.7), (3.18, 0.5), (4.4, 0.25), (5.8, 0.12)),
        ["glass"] = new StruckInstrument(0.90, 0.4, 0.12, (1, 1), (1.004, 0.5), (2.32, 0.6), (4.25, 0.35), (6.63, 0.12)),
        ["drum"] = new StruckInstrument(0.16, 0.6, 0.20, (1, 1), (1.59, 0.45), (2.14, 0.3), (2.65, 0.15)),
        ["marimba"] = new StruckInstrument(0.80, 1.1, 0.16, (1, 1), (2, 0.06), (3.93, 0.38), (9.6, 0.10)),
        ["kalimba"] = new StruckInstrument(1.60, 0.7, 0.18, (1, 1), (1.002, 0.3), (2, 0.22), (3, 0.10), (5.4, 0.25), (8.2, 0.06)),
        ["box"] = new StruckInstrument(2.60, 0.35, 0.06, (1, 1), (1.002, 0.4), (2, 0.20), (3, 0.16), (4.1, 0.08), (6.27, 0.30)),
        ["celesta"] = new StruckInstrument(2.20, 0.45, 0.07, (1, 1), (1.0015, 0.4), (2, 0.35), (3, 0.08), (4, 0.26), (5.3, 0.06)),
        ["bell"] = new StruckInstrument(3.00, 0.3, 0.04, (1, 1), (1.003, 0.4), (2, 0.2), (3, 0.25), (4.2, 0.06), (5.4, 0.04)),
        ["harp"] = new StruckInstrument(2.40, 0.30, 0.05, StruckInstrument.String(10, 0.42, 1.3)),
        ["guitar"] = new StruckInstrument(1.40, 0.22, 0.10, StruckInstrument.String(14, 0.23, 1.2)),
        ["pizzicato"] = new StruckInstrument(0.45, 0.40, 0.12, StruckInstrument.String(10, 0.30, 1.2)),
        ["bass"] = new StruckInstrument(0.55, 0.30, 0.08, StruckInstrument.String(12, 0.28, 1.1)),

        // Blown, bowed or sung: how quickly overtones get weaker, breath noise, attack and release in seconds.
        ["pop"] = new SustainedInstrument(3.0, 0, 0.003, 0.01) { Decay = 3.5 },
        ["whistle"] = new SustainedInstrument(3.2, 0.03, 0.02, 0.03),
        ["flute"] = new SustainedInstrument(2.1, 0.05, 0.06, 0.10) { Vibrato = 5.0 },
        ["violin"] = new SustainedInstrument(0, 0.03, 0.09, 0.12) { Vibrato = 5.6, Body = [290, 540, 1050, 1700, 2600] },
        ["choir"] = new SustainedInstrument(1.0, 0.02, 0.35, 0.6) { Vibrato = 4.5, Body = [330, 750, 2300] },
        ["voice"] = new SustainedInstrument(0.8, 0.02, 0.02, 0.05) { Speaks = true },

        ["noise"] = new Noise(),
        ["brush"] = new Noise { Decay = 6 },
    };

    /// <summary>
    /// Names are case-sensitive. An unknown one throws FormatException, the type that
    /// SoundLibrary.Read catches to add the path of the text file.
    /// </summary>
    public static Instrument Find(string name) =>
        Instruments.TryGetValue(name, out var instrument) ? instrument : throw new FormatException($"there is no instrument '{name}'");
}
