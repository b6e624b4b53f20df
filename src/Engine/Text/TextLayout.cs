using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>
/// Lays out a text: breaks it into lines and positions its letters and icons. It can be reused for other texts without producing
/// garbage.
/// </summary>
public sealed class TextLayout(LetterMetrics letters)
{
    /// <summary>The width of an icon, in hundredths of the line height.</summary>
    public const float IconWidth = 96;

    private readonly List<Glyph> glyphs = [];
    private readonly List<Line> lines = [];

    // The size and colour that tags have set, and the maximum width of a line.
    private float size;
    private Color? color;
    private float width;

    // The current line. Its height is a multiple of the text's line height, the other lengths are hundredths of it.
    private int lineStart;
    private float pen;
    private float inkEnd;
    private float height;
    private char last;

    // The last place where it can be broken: the glyph after it, and the right edge of the ink before it.
    private int breakBefore;
    private float inkBeforeBreak;

    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>The size of the whole text.</summary>
    public Vector2 Size { get; private set; }

    public void Set(string text, TextStyle style)
    {
        glyphs.Clear();
        lines.Clear();
        width = style.Width <= 0 ? float.PositiveInfinity : style.Width / style.Size * LetterMetrics.LineHeight;
        size = 1;
        color = null;
        BeginLine(0);
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] == '\n')
            {
                EndLine(glyphs.Count, inkEnd);
                BeginLine(glyphs.Count);
            }
            else if (TextTag.TryRead(text.AsSpan(i), out var tag))
            {
                i += tag.Length - 1;
                Apply(tag);
            }
            else if (!char.IsLowSurrogate(text[i]))
            {
                char letter = letters.OrSubstitute(text[i]);
                pen += letters.Kerning(last, letter) * size;
                Add(new(letter, -1, default, size, color), letters.Advance(letter));
            }
        }
        if (glyphs.Count > lineStart || lines.Count == 0)
        {
            EndLine(glyphs.Count, inkEnd);
        }
        Place(style);
    }

    private void Apply(in TextTag tag)
    {
        switch (tag.Kind)
        {
            case TextTagKind.Size:
                size = tag.Size;
                break;
            case TextTagKind.Color:
                color = tag.Color;
                break;
            case TextTagKind.EndColor:
                color = null;
                break;
            case TextTagKind.Icon:
                Add(new('\0', tag.Icon, default, size, color), IconWidth);
                break;
        }
    }

    private void BeginLine(int start)
    {
        lineStart = start;
        breakBefore = start;
        pen = 0;
        inkEnd = 0;
        height = size;
        last = '\0';
    }

    private void EndLine(int end, float ink) => lines.Add(new(end, ink, height));

    private void Add(Glyph glyph, float advance)
    {
        bool isSpace = glyph.Letter is ' ' or '\u00A0';
        if (!isSpace && glyphs.Count > lineStart && last == ' ')
        {
            breakBefore = glyphs.Count;
            inkBeforeBreak = inkEnd;
        }
        last = glyph.Letter;
        height = MathF.Max(height, glyph.Scale);
        if (isSpace)
        {
            pen += advance * glyph.Scale;
            return;
        }
        glyphs.Add(glyph with { At = new Vector2(pen, 0) });
        pen += advance * glyph.Scale;
        inkEnd = pen;
        if (pen > width && breakBefore > lineStart)
        {
            Break();
        }
    }

    /// <summary>Starts a new line with everything after the last possible break.</summary>
    private void Break()
    {
        EndLine(breakBefore, inkBeforeBreak);
        lineStart = breakBefore;
        height = 0;
        var moved = CollectionsMarshal.AsSpan(glyphs)[lineStart..];
        float shift = moved[0].At.X;
        foreach (ref var glyph in moved)
        {
            glyph = glyph with { At = glyph.At - new Vector2(shift, 0) };
            height = MathF.Max(height, glyph.Scale);
        }
        pen -= shift;
        inkEnd -= shift;
    }

    /// <summary>Aligns the lines with the anchor and converts all lengths to units.</summary>
    private void Place(TextStyle style)
    {
        float unit = style.Size / LetterMetrics.LineHeight;
        float widest = 0;
        float totalHeight = 0;
        foreach (var line in lines)
        {
            widest = MathF.Max(widest, line.Width);
            totalHeight += line.Height * LetterMetrics.LineHeight;
        }
        Size = new Vector2(widest, totalHeight) * unit;

        float column = (int)style.Anchor % 3 / 2f;
        float y = Top((int)style.Anchor / 3, totalHeight);
        int first = 0;
        foreach (var line in lines)
        {
            var start = new Vector2(-line.Width * column, y - letters.Ascent * line.Height);
            foreach (ref var glyph in CollectionsMarshal.AsSpan(glyphs)[first..line.End])
            {
                glyph = glyph with { At = (glyph.At + start) * unit, Scale = glyph.Scale * unit };
            }
            first = line.End;
            y -= line.Height * LetterMetrics.LineHeight;
        }
    }

    /// <summary>The top edge of the text. Vertical centring considers the capitals only, not the descenders.</summary>
    private float Top(int row, float totalHeight)
    {
        float aboveCapitals = letters.Ascent - letters.CapitalHeight;
        float belowBaseline = LetterMetrics.LineHeight - letters.Ascent;
        return row switch
        {
            0 => 0,
            1 => (totalHeight + aboveCapitals * lines[0].Height - belowBaseline * lines[^1].Height) / 2,
            _ => totalHeight,
        };
    }

    /// <summary>A finished line: the index after its last glyph, the width of its ink, and its height.</summary>
    private readonly record struct Line(int End, float Width, float Height);
}
