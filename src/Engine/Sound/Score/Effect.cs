using Marigold.Engine.Synth;

namespace Marigold.Engine.Score;

/// <summary>A short sound or a loop, as a recipe describes it, rendered in as many variations as wanted.</summary>
public sealed class Effect
{
    private const double Longest = 4; // seconds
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

    /// <summary>The seconds after which it begins anew without a seam; 0 for a sound that ends.</summary>
    public double Loop => settings.Fixed("loop", 0);

    /// <summary>The loudness in dB that it is brought to.</summary>
    public double Loud => settings.Fixed("loud", -24);

    internal Settings Settings => settings;

    /// <summary>Renders one variation: mono, at the loudness that the recipe asks for, silent at both ends.</summary>
    public float[] Render(int variation)
    {
        using var sum = NewTape();
        using var track = NewTape();
        return Play(sum.Span, track.Span, variation).ToArray();
    }

    /// <summary>The same, ready to be heard.</summary>
    internal Recording Record(int variation)
    {
        using var sum = NewTape();
        using var track = NewTape();
        return Recording.Of(Play(sum.Span, track.Span, variation));
    }

    internal void Add(Layer layer) => layers.Add(layer);

    private Borrowed<float> NewTape() => new((int)((Loop + Longest) * Instrument.Rate));

    private Span<float> Play(Span<float> sum, Span<float> track, int variation)
    {
        int end = PlayLayers(sum, track, variation);
        return Loop > 0 ? Close(sum, end, track) : Finish(sum, end);
    }

    /// <summary>Plays all layers, each brought to its own loudness; returns the samples they took.</summary>
    private int PlayLayers(Span<float> sum, Span<float> track, int variation)
    {
        var random = new Random(Name.Aggregate(variation, (seed, letter) => seed * 31 + letter));
        double shift = 1 + settings.Fixed("vary", 3) / 100 * (2 * random.NextDouble() - 1);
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
        double room = settings.Fixed("room", 0.1);
        int echo = room > 0 ? (int)(Echo * Instrument.Rate) : 0;
        sound = sound[..Math.Min(end + echo, sound.Length)];
        new Air(room).Pass(sound);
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

    /// <summary>Makes a loop: what rings beyond its end is heard at its start.</summary>
    private Span<float> Close(Span<float> played, int end, Span<float> scratch)
    {
        var sound = played[..(int)(Loop * Instrument.Rate)];
        for (int i = sound.Length; i < end; i++)
        {
            sound[i % sound.Length] += played[i];
        }
        sound.CopyTo(scratch);
        var air = new Air(settings.Fixed("room", 0.1));
        air.Pass(scratch[..sound.Length]); // when it starts, the room still rings from its end
        air.Pass(sound);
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

    /// <summary>Adds the echo of the room and takes away rumble below 60 Hz, which nobody hears but which costs loudness.</summary>
    private sealed class Air(double echo)
    {
        private readonly Room room = new(0.5, 0.6);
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
