using System.Globalization;

namespace Marigold.Engine;

/// <summary>A colour with alpha, not premultiplied. All channels range from 0 to 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Clear = new(1, 1, 1, 0);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Whether the colours are equal except for rounding errors.</summary>
    public bool IsNear(Color other) =>
        MathF.Abs(R - other.R) + MathF.Abs(G - other.G) + MathF.Abs(B - other.B) + MathF.Abs(A - other.A) < 1e-5f;

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color Lerp(Color from, Color to, float fraction) => new(
        from.R + (to.R - from.R) * fraction,
        from.G + (to.G - from.G) * fraction,
        from.B + (to.B - from.B) * fraction,
        from.A + (to.A - from.A) * fraction);

    /// <summary>Parses "#RRGGBB" or "#RRGGBBAA"; the "#" is optional.</summary>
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
        color = new(Channel(bits, 24), Channel(bits, 16), Channel(bits, 8), Channel(bits, 0));
        return true;
    }

    /// <summary>The colour with premultiplied alpha, for canvases that are painted in the game.</summary>
    public Color Premultiplied() => new(R * A, G * A, B * A, A);

    /// <summary>The colour as 32-bit RGBA for the graphics card, with red in the lowest byte.</summary>
    public uint Packed() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    private static float Channel(uint bits, int shift) => (bits >> shift & 0xFF) / 255f;

    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);
}
