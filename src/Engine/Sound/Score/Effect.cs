using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>A short sound or a loop that is rendered from a recipe, in any number of variations.</summary>
public sealed class Effect
{
    private const double MaxLength = 4; // seconds
    private const double Echo = 0.4;

    private readonly List<Layer> layers = [];
    private readonly Settings settings;

    internal Effect(string name, string group, Settings settings)
    {
        Name = name;
        Group = group;
        this.settings = settings;
    }

    public string Name { get; }
    public string Group { get; }

    /// <summary>The length of a loop in seconds; 0 for a short sound.</summary>
    public double Loop => settings.GetNumber("loop", 0);

    /// <summary>The target loudness in dB.</summary>
    public double Loud => settings.GetNumber("loud", -24);

    internal Settings Settings => settings;

    /// <summary>Renders one variation in mono, at the target loudness.</summary>
    public float[] Render(int variation)
    {
        using var sum = NewBuffer();
        using var track = NewBuffer();
        return Play(sum.Span, track.Span, variation).ToArray();
    }

    /// <summary>Renders one variation as a recording that can be played.</summary>
    internal Recording Record(int variation)
    {
        using var sum = NewBuffer();
        using var track = NewBuffer();
        return Recording.Of(Play(sum.Span, track.Span, variation));
    }

    internal void Add(Layer layer) => layers.Add(layer);

    private NativeBuffer<float> NewBuffer() => new((int)((Loop + MaxLength) * Instrument.Rate));

    private Span<float> Play(Span<float> sum, Span<float> track, int variation)
    {
        int end = PlayLayers(sum, track, variation);
        return Loop > 0 ? CloseLoop(sum, end, track) : Finish(sum, end);
    }

    /// <summary>Mixes all layers, each at its own loudness. Returns their length in samples.</summary>
    private int PlayLayers(Span<float> sum, Span<float> track, int variation)
    {
        var random = new Random(Name.Aggregate(variation, (seed, letter) => seed * 31 + letter));
        double shift = 1 + settings.GetNumber("vary", 3) / 100 * (2 * random.NextDouble() - 1);
        int end = 0;
        foreach (var layer in layers)
        {
            int length = layer.Play(track, random, shift);
            var played = track[..length];
            float gain = Loudness.Gain(layer.Volume(random) - 20 - Loudness.Of(played));
            for (int i = 0; i < length; i++)
            {
                sum[i] += track[i] * gain;
            }
            played.Clear();
            end = Math.Max(end, length);
        }
        return end;
    }

    private Span<float> Finish(Span<float> sound, int end)
    {
        double room = settings.GetNumber("room", 0.1);
        int echo = room > 0 ? (int)(Echo * Instrument.Rate) : 0;
        sound = sound[..Math.Min(end + echo, sound.Length)];
        new RoomFilter(room).Pass(sound);
        BringToLoudness(sound);

        int length = sound.Length;
        while (length > 1 && Math.Abs(sound[length - 1]) < 0.0006f)
        {
            length--;
        }
        int fade = Math.Min(length, Instrument.Rate / 50);
        for (int i = length - fade; i < length; i++)
        {
            sound[i] *= (length - 1 - i) / (float)fade;
        }
        return sound[..length];
    }

    /// <summary>Makes a seamless loop: whatever rings on after its end is added to its start.</summary>
    private Span<float> CloseLoop(Span<float> played, int end, Span<float> scratch)
    {
        var sound = played[..(int)(Loop * Instrument.Rate)];
        for (int i = sound.Length; i < end; i++)
        {
            sound[i % sound.Length] += played[i];
        }
        sound.CopyTo(scratch);
        var filter = new RoomFilter(settings.GetNumber("room", 0.1));
        filter.Pass(scratch[..sound.Length]); // so that the start already contains the echo of the end
        filter.Pass(sound);
        BringToLoudness(sound);
        return sound;
    }

    private void BringToLoudness(Span<float> sound)
    {
        float gain = Loudness.Gain(Loud - Loudness.Of(sound));
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] = Loudness.Soften(sound[i] * gain);
        }
    }

    /// <summary>Adds reverb and removes rumble below 60 Hz, which is inaudible but uses up headroom.</summary>
    private sealed class RoomFilter(double echo)
    {
        private readonly Reverb room = new(0.5, 0.6);
        private float rumble;

        public void Pass(Span<float> sound)
        {
            for (int i = 0; i < sound.Length; i++)
            {
                rumble += 0.008f * (sound[i] - rumble);
                float dry = sound[i] - rumble;
                sound[i] = dry + (float)echo * room.Next(dry).Left;
            }
        }
    }
}
