namespace Marigold.Engine.Synth;

/// <summary>A reverb: eight echoes that feed each other and lose their high frequencies over time.</summary>
public sealed class Reverb
{
    private const int Echoes = 8;
    private static readonly int[] Lengths = [887, 1051, 1279, 1487, 1693, 1933, 2203, 2467];

    private readonly float[][] lines;
    private readonly float[] keep;
    private readonly float[] damped = new float[Echoes];
    private readonly int[] at = new int[Echoes];

    /// <param name="seconds">The reverberation time.</param>
    /// <param name="size">The size of the room; 1 is a hall.</param>
    public Reverb(double seconds, double size)
    {
        lines = Array.ConvertAll(Lengths, length => new float[(int)(length * size)]);
        keep = Array.ConvertAll(lines, line => (float)Math.Pow(10, -3 * line.Length / (seconds * Instrument.Rate)));
    }

    public (float Left, float Right) Next(float input)
    {
        float left = 0;
        float right = 0;
        for (int i = 0; i < Echoes; i += 2)
        {
            left += Damp(i);
            right += Damp(i + 1);
        }
        float back = (left + right) / 4;
        for (int i = 0; i < Echoes; i++)
        {
            float heard = i % 3 == 0 ? -input : input;
            lines[i][at[i]] = heard + damped[i] - back;
            at[i] = at[i] + 1 == lines[i].Length ? 0 : at[i] + 1;
        }
        return (left / 2, right / 2);
    }

    private float Damp(int i) => damped[i] += 0.45f * (lines[i][at[i]] * keep[i] - damped[i]);
}
