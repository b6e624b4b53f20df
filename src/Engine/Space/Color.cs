using System.Globalization;

namespace Marigold.Engine;

/// <summary>A colour with its opacity, each part from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Clear = new(1, 1, 1, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Nobody could tell them apart.</summary>
    public bool IsNear(Color other) =>
        MathF.Abs(R - other.R) + MathF.Abs(G - other.G) + MathF.Abs(B - other.B) + MathF.Abs(A - other.A) < 1e-5f;

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA"; the "#" may be missing.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.StartsWith("#"))
        {
            text = text[1..];
        }
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits))
        {
            return false;
        }
        if (text.Length == 6)
        {
            bits = bits << 8 | 0xFF;
        }
        color = new(Part(bits, 24), Part(bits, 16), Part(bits, 8), Part(bits, 0));
        return true;
    }

    /// <summary>As what is painted in the game keeps its colours.</summary>
    public Color Premultiplied() => new(R * A, G * A, B * A, A);

    /// <summary>The colour as graphics cards take it, red in the lowest byte.</summary>
    public uint Packed() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    private static float Part(uint bits, int shift) => (bits >> shift & 0xFF) / 255f;

    private static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
