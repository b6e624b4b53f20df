using System.Numerics;
using System.Runtime.InteropServices;

namespace Marigold.Engine;

/// <summary>
/// Sets a text: places for its letters and icons, broken into lines. It can set one text after the other without leaving anything
/// behind for the garbage collector.
/// </summary>
public sealed class TextLayout(LetterMetrics letters)
{
    /// <summary>The width of an icon, in hundredths of a line.</summary>
    public const float IconWidth = 96;

    private readonly List<Glyph> glyphs = [];
    private readonly List<Line> lines = [];

    // What the tags ask for, and where lines have to end.
    private float size;
    private Color? color;
    private float width;

    // The line that is being set, all in hundredths of a line of the whole text's size.
    private int lineStart;
    private float pen;
    private float inkEnd;
    private float height;
    private char last;

    // Where it can be broken: before which letter, and how far the ink before it reaches.
    private int breakBefore;
    private float inkBeforeBreak;

    public ReadOnlySpan<Glyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// <summary>How much room the text takes.</summary>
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
                Follow(tag);
            }
            else if (!char.IsLowSurrogate(text[i]))
            {
                char letter = letters.Drawn(text[i]);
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

    private void Follow(in TextTag tag)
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

    /// <summary>Moves what stands after the last place for a break into a new line.</summary>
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

    /// <summary>Turns lengths in lines into places around the anchor.</summary>
    private void Place(TextStyle style)
    {
        float unit = style.Size / LetterMetrics.LineHeight;
        float widest = 0;
        float tallness = 0;
        foreach (var line in lines)
        {
            widest = MathF.Max(widest, line.Width);
            tallness += line.Height * LetterMetrics.LineHeight;
        }
        Size = new Vector2(widest, tallness) * unit;

        float column = (int)style.Anchor % 3 / 2f;
        float y = Top((int)style.Anchor / 3, tallness);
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

    /// <summary>Where the text begins. In the middle the eye looks at the capitals, not at the tails below.</summary>
    private float Top(int row, float tallness)
    {
        float aboveCapitals = letters.Ascent - letters.CapitalHeight;
        float belowBaseline = LetterMetrics.LineHeight - letters.Ascent;
        return row switch
        {
            0 => 0,
            1 => (tallness + aboveCapitals * lines[0].Height - belowBaseline * lines[^1].Height) / 2,
            _ => tallness,
        };
    }

    /// <summary>A line that is set: before which letter the next one begins, how far its ink reaches, and how tall it is.</summary>
    private readonly record struct Line(int End, float Width, float Height);
}
