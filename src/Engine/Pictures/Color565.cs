using System.Numerics;

namespace Marigold.Engine;

/// <summary>A 16-bit colour: 5 bits for red, 6 for green, 5 for blue.</summary>
public readonly record struct Color565(int R, int G, int B)
{
    public const int MaxRed = 31;
    public const int MaxGreen = 63;

    /// <summary>The smallest possible change of each channel, up and down.</summary>
    public static readonly Color565[] Steps = [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0), new(0, 0, 1), new(0, 0, -1)];

    public Color565(int packed)
        : this(packed >> 11, packed >> 5 & MaxGreen, packed & MaxRed)
    {
    }

    public ushort Packed => (ushort)(R << 11 | G << 5 | B);
    public bool IsValid => (uint)R <= MaxRed && (uint)G <= MaxGreen && (uint)B <= MaxRed;

    /// <summary>The channels from 0 to 255.</summary>
    public Vector3 Full => new(Widen(R, MaxRed), Widen(G, MaxGreen), Widen(B, MaxRed));

    public static Color565 operator +(Color565 a, Color565 b) => new(a.R + b.R, a.G + b.G, a.B + b.B);

    public static Color565 Near(Vector3 color) => new(Narrow(color.X, MaxRed), Narrow(color.Y, MaxGreen), Narrow(color.Z, MaxRed));

    /// <summary>Converts a channel to 0 to 255 like graphics cards do: its upper bits fill the missing ones.</summary>
    public static int Widen(int part, int max) => max == MaxRed ? part << 3 | part >> 2 : part << 2 | part >> 4;

    private static int Narrow(float part, int max) => Math.Clamp((int)(part * max / 255 + 0.5f), 0, max);
}
