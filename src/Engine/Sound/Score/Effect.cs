using System.Buffers;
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

    internal void Add(Layer layer)
    {
        layer.Play(new float[1], new Random(0), 1); // finds what is written wrong while the line is known
        layers.Add(layer);
    }

    /// <summary>Renders one variation: mono, at the loudness that the recipe asks for, silent at both ends.</summary>
    public float[] Render(int variation)
    {
        int longest = (int)((Loop + Longest) * Instrument.Rate);
        float[] sum = ArrayPool<float>.Shared.Rent(longest);
        float[] track = ArrayPool<float>.Shared.Rent(longest);
        Array.Clear(sum);
        Array.Clear(track);
        try
        {
            int end = Play(sum, track, variation);
            return Loop > 0 ? Close(sum.AsSpan(0, end)) : Finish(sum.AsSpan(0, Math.Min(end, longest)));
        }
        finally
        {
            ArrayPool<float>.Shared.Return(sum);
            ArrayPool<float>.Shared.Return(track);
        }
    }

    /// <summary>Plays all layers, each brought to its own loudness; returns the samples they took.</summary>
    private int Play(float[] sum, float[] track, int variation)
    {
        var random = new Random(Name.Aggregate(variation, (seed, letter) => seed * 31 + letter));
        double shift = 1 + settings.Fixed("vary", 3) / 100 * (2 * random.NextDouble() - 1);
        int end = 0;
        foreach (var layer in layers)
        {
            int length = layer.Play(track, random, shift);
            var played = track.AsSpan(0, length);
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

    private float[] Finish(Span<float> played)
    {
        double room = settings.Fixed("room", 0.1);
        int echo = room > 0 ? (int)(Echo * Instrument.Rate) : 0;
        var sound = new float[Math.Min(played.Length + echo, (int)(Longest * Instrument.Rate))];
        played[..Math.Min(played.Length, sound.Length)].CopyTo(sound);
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
    private float[] Close(Span<float> played)
    {
        var sound = new float[(int)(Loop * Instrument.Rate)];
        for (int i = 0; i < played.Length; i++)
        {
            sound[i % sound.Length] += played[i];
        }
        var air = new Air(settings.Fixed("room", 0.1));
        air.Pass((float[])sound.Clone()); // when it starts, the room still rings from its end
        air.Pass(sound);
        BringToLoudness(sound);
        return sound;
    }

    private void BringToLoudness(float[] sound)
    {
        float gain = Loudness.Gain(Loud - Loudness.Of(sound));
        for (int i = 0; i < sound.Length; i++)
        {
            sound[i] = Loudness.Soften(sound[i] * gain);
        }
    }

    /// <summary>What a sound passes on its way to the ear: the room, and no rumble below 60 Hz, which only costs loudness.</summary>
    private sealed class Air(double echo)
    {
        private readonly Room room = new(0.5, 0.6);
        private float rumble;

        public void Pass(float[] sound)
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
