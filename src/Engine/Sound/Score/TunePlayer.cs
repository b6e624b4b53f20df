/*
 * Renders a tune into a left and a right buffer that loop without a gap. For each part, Play
 * renders one instrument's line at a time into a shared working buffer, and Mix adds it to both
 * channels and to a mono buffer that feeds the reverb. Reverb and loudness follow once all parts
 * are mixed, in that order, as the loudness is measured with the reverb included. Play adds to the
 * buffers, so it should run once per instance, and Left and Right must be read before Dispose.
 */
using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>Renders a tune, with slight variations in timing and volume as if played by musicians.</summary>
internal sealed class TunePlayer : IDisposable
{
    private const int Rate = Instrument.Rate;
    private const int Tail = 6 * Rate; // how long the last note of a part can ring on

    private readonly Tune tune;
    /// <summary>
    /// The fixed seed makes the variations repeat from one rendering to the next. Lines share the
    /// generator, so a change to one line also alters those played after it.
    /// </summary>
    private readonly Random random = new(1);
    private readonly int length;
    private readonly NativeBuffer<float> leftBuffer;
    private readonly NativeBuffer<float> rightBuffer;
    private readonly NativeBuffer<float> echoBuffer;

    public TunePlayer(Tune tune)
    {
        this.tune = tune;
        length = SampleAt(tune.Bars);
        leftBuffer = new NativeBuffer<float>(length);
        rightBuffer = new NativeBuffer<float>(length);
        echoBuffer = new NativeBuffer<float>(length);
    }

    public Span<float> Left => leftBuffer.Span;
    public Span<float> Right => rightBuffer.Span;

    private double Beat => 60 / tune.Tempo;

    public void Play()
    {
        using var buffer = new NativeBuffer<float>(length + Tail);
        int bar = 0;
        foreach (var part in tune.Parts)
        {
            int start = SampleAt(bar);
            bar += part.Chords.Count;
            // Neighbouring stretches overlap by the tail, so a part's last notes ring on into the
            // next part.
            var stretch = buffer.Span[start..(SampleAt(bar) + Tail)];
            foreach (var line in part.Lines)
            {
                Play(line, part.Chords, stretch);
                Mix(stretch, start, line);
                // The next line uses the same memory and must start from silence.
                stretch.Clear();
            }
        }
        AddReverb();
        BringToLoudness();
    }

    public void Dispose()
    {
        leftBuffer.Dispose();
        rightBuffer.Dispose();
        echoBuffer.Dispose();
    }

    /// <summary>
    /// Counts from the start of the tune instead of adding up the lengths of parts, so rounding
    /// errors don't accumulate. At 120 beats per minute and 4 beats per bar, a bar lasts 2 seconds.
    /// </summary>
    private int SampleAt(int bar) => (int)(bar * tune.Beats * Beat * Rate);

    private void Play(TuneLine line, IReadOnlyList<string> chords, Span<float> track)
    {
        // The notes of the whole part are collected before any is played, because a "-" in a later
        // bar can still lengthen a note from an earlier one.
        var notes = new List<WrittenNote>();
        for (int i = 0; i < chords.Count; i++)
        {
            Divide(LineReader.Words(line.Bars[i % line.Bars.Count]), i * tune.Beats, tune.Beats, notes);
        }
        foreach (var note in notes)
        {
            if (note.Word is not ("." or "-"))
            {
                Play(line, note, chords, track);
            }
        }
    }

    private void Play(TuneLine line, WrittenNote note, IReadOnlyList<string> chords, Span<float> track)
    {
        double bar = note.Start / tune.Beats;
        double inBeat = note.Start % 1;
        // The delay is 0 on a beat and greatest halfway between two: with a swing of 0.3, a note
        // at 2.5 comes 0.15 beats late, one at 2.25 only 0.075.
        double late = tune.Swing * Math.Min(inBeat, 1 - inBeat);
        double seconds = (note.Start + late) * Beat + 0.008 * random.NextDouble();
        double accent = bar % 1 == 0 ? 0 : inBeat == 0 ? -1 : -2.5; // dB
        // Over every 4 bars of the part, the volume rises by 1.5 dB up to the start of the third
        // bar and falls back again.
        double phrase = 1.5 * Math.Sin(Math.PI * (bar % 4) / 4);
        double hold = line.Hold > 0 ? line.Hold : note.Length * Beat * 0.96;
        string[] harmony = LineReader.Words(chords[(int)bar]);
        // Several chords share a bar evenly: with "C Am" in 4 beats, notes from beat 2 on use
        // "Am".
        string chord = harmony[(int)(bar % 1 * harmony.Length)];
        foreach (string word in note.Word.Split('+'))
        {
            var pitch = new Curve(Note.Hertz(Harmony.Pitch(word, chord, line.From)));
            double level = Loudness.Gain(accent + phrase - 1.5 * random.NextDouble());
            var hit = new Hit(pitch, line.Instrument is StruckInstrument ? 0 : hold, level)
            {
                Shape = line.Instrument is SustainedInstrument { Decay: 0 } ? new Curve(0.8, 1, 0.85) : null,
                Bright = line.Bright + accent, // soft notes also sound darker
            };
            line.Instrument.Play(hit, track[(int)(seconds * Rate)..], random);
            seconds += 0.012; // musicians don't hit all notes of a chord at exactly the same time
        }
    }

    /// <summary>Divides a span of time evenly among the words. Words joined by "_" share the time of one.</summary>
    private static void Divide(string[] words, double start, double length, List<WrittenNote> notes)
    {
        // In 4 beats, "C4 - E4_G4 ." gives C4 two beats, E4 and G4 half a beat each, and a pause
        // of one beat. A bar without words adds nothing.
        double each = length / words.Length;
        foreach (string word in words)
        {
            if (word.Contains('_'))
            {
                Divide(word.Split('_'), start, each, notes);
            }
            else if (word == "-" && notes.Count > 0)
            {
                notes[^1].Length += each;
            }
            else
            {
                notes.Add(new WrittenNote(start, word) { Length = each });
            }
            start += each;
        }
    }

    /// <summary>Adds a track to the loop. Whatever rings on after the end is added to the start.</summary>
    private void Mix(ReadOnlySpan<float> track, int at, TuneLine line)
    {
        float gain = Loudness.Gain(line.Volume);
        // The squares of both gains add up to the square of the whole, so panning keeps the power
        // constant. In the centre, each side gets about 0.71.
        float leftGain = gain * MathF.Sqrt((1 - (float)line.Pan) / 2);
        float rightGain = gain * MathF.Sqrt((1 + (float)line.Pan) / 2);
        var left = Left;
        var right = Right;
        var echo = echoBuffer.Span;
        foreach (float sample in track)
        {
            left[at] += sample * leftGain;
            right[at] += sample * rightGain;
            echo[at] += sample * gain;
            at = at + 1 == length ? 0 : at + 1;
        }
    }

    private void AddReverb()
    {
        var room = new Reverb(1.4, 1);
        float amount = (float)tune.Room;
        var left = Left;
        var right = Right;
        var echo = echoBuffer.Span;
        // The loop must last at least these 2 seconds, or the index would start below 0.
        for (int i = length - 2 * Rate; i < length; i++)
        {
            room.Next(echo[i]); // so that the start already contains the reverb of the end
        }
        for (int i = 0; i < length; i++)
        {
            var (wetLeft, wetRight) = room.Next(echo[i]);
            left[i] += amount * wetLeft;
            right[i] += amount * wetRight;
        }
    }

    private void BringToLoudness()
    {
        var left = Left;
        var right = Right;
        float gain = Loudness.Gain(tune.Loud - Loudness.OfWhole(left, right));
        for (int i = 0; i < length; i++)
        {
            left[i] = Loudness.Soften(left[i] * gain);
            right[i] = Loudness.Soften(right[i] * gain);
        }
    }

    /// <summary>A note or a pause, with its start and length in beats.</summary>
    private sealed record WrittenNote(double Start, string Word)
    {
        public double Length { get; set; }
    }
}
