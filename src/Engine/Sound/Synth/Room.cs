namespace Marigold.Engine.Synth;

/// <summary>The room around a sound: eight echoes which feed each other and lose their edge on the way.</summary>
public sealed class Room
{
    private const int Echoes = 8;
    private static readonly int[] Lengths = [887, 1051, 1279, 1487, 1693, 1933, 2203, 2467];

    private readonly float[][] lines;
    private readonly float[] keep;
    private readonly float[] dull = new float[Echoes];
    private readonly int[] at = new int[Echoes];

    /// <param name="seconds">How long the room rings.</param>
    /// <param name="size">1 for a hall, smaller for a chamber.</param>
    public Room(double seconds, double size)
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
            left += Dull(i);
            right += Dull(i + 1);
        }
        float back = (left + right) / 4;
        for (int i = 0; i < Echoes; i++)
        {
            float heard = i % 3 == 0 ? -input : input;
            lines[i][at[i]] = heard + dull[i] - back;
            at[i] = at[i] + 1 == lines[i].Length ? 0 : at[i] + 1;
        }
        return (left / 2, right / 2);
    }

    private float Dull(int i) => dull[i] += 0.45f * (lines[i][at[i]] * keep[i] - dull[i]);
}
