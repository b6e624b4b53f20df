using System.Numerics;

namespace Marigold.Engine;

/// <summary>The font: pictures and metrics of the letters, and the icons that texts can contain.</summary>
public sealed class Font
{
    private readonly Dictionary<char, Picture> letters = [];
    private readonly Dictionary<char, Picture> rims = [];

    public Font(PictureLibrary pictures, LetterMetrics metrics)
    {
        Metrics = metrics;
        foreach (var picture in pictures.In("letters"))
        {
            bool isRim = picture.Name.StartsWith("rim/");
            string code = picture.Name[(isRim ? 5 : 1)..];
            (isRim ? rims : letters)[(char)Convert.ToInt32(code, 16)] = picture;
        }
    }

    public LetterMetrics Metrics { get; }

    /// <summary>The icons that <c>&lt;sprite=0&gt;</c> and the like refer to by index.</summary>
    public IReadOnlyList<Picture> Icons { get; init; } = [];

    /// <summary>Draws a text that has been laid out: first the rims of all letters, unless they are clear, then the letters.</summary>
    public void Draw(DrawList list, TextLayout text, in Matrix3x2 toView, Color color, Color rim)
    {
        if (rim.A > 0)
        {
            uint packed = rim.Packed();
            foreach (ref readonly var glyph in text.Glyphs)
            {
                if (rims.TryGetValue(glyph.Letter, out var picture))
                {
                    picture.AddTo(list, GlyphToView(glyph, toView), packed);
                }
            }
        }
        foreach (ref readonly var glyph in text.Glyphs)
        {
            if (glyph.Icon >= 0)
            {
                DrawIcon(list, glyph, toView, color.A);
            }
            else if (letters.TryGetValue(glyph.Letter, out var picture))
            {
                picture.AddTo(list, GlyphToView(glyph, toView), ((glyph.Color ?? color) with { A = color.A }).Packed());
            }
        }
    }

    private static Matrix3x2 GlyphToView(in Glyph glyph, in Matrix3x2 toView) =>
        new Matrix3x2(glyph.Scale, 0, 0, glyph.Scale, glyph.At.X, glyph.At.Y) * toView;

    /// <summary>Fits the icon into its cell, vertically centred on the capital letters.</summary>
    private void DrawIcon(DrawList list, in Glyph glyph, in Matrix3x2 toView, float alpha)
    {
        if (glyph.Icon >= Icons.Count)
        {
            return;
        }
        var icon = Icons[glyph.Icon];
        float size = TextLayout.IconWidth * 0.9f;
        float scale = size / MathF.Max(icon.Bounds.Size.X, icon.Bounds.Size.Y);
        var middle = new Vector2(TextLayout.IconWidth, Metrics.CapitalHeight) / 2;
        var inCell = Matrix3x2.CreateTranslation(-icon.Bounds.Center) * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(middle);
        icon.AddTo(list, inCell * GlyphToView(glyph, toView), Color.White.WithAlpha(alpha).Packed());
    }
}
