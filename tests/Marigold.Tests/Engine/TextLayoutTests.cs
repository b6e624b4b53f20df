/*
 * Lays out short texts with the real letter metrics and checks which glyphs come out and where
 * they stand. Set makes a layout that has already held another text, and the tests then turn its
 * glyphs into strings or compare positions. Positions go down from zero with negative y, and sizes
 * of 100 keep the expected numbers easy to follow, since the metrics are given for that size.
 */
using System.Globalization;
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Tests;

public class TextLayoutTests
{
    private static readonly LetterMetrics Letters = LetterMetrics.Read(Path.Combine(ContentHome.Find(), "letters", "metrics.json"));

    [Theory]
    [InlineData("ab", "a b")]
    [InlineData("<size=75%>a<size=100%>b", "a*0.75 b")]
    [InlineData("<size=100%><sprite=3><size=75%>7", "[3] 7*0.75")]
    [InlineData("a<#FF0064>b</color>c", "a b#FF0064 c")]
    [InlineData("a<b>", "a < b >")]
    [InlineData("<size=75>", "< s i z e = 7 5 >")]
    [InlineData("<size=0%>", "< s i z e = 0 % >")]
    [InlineData("1 < 2", "1 < 2")]
    [InlineData("a<", "a <")]
    [InlineData("aЖ😀", "a ? ?")]
    public void Valid_tags_format_text_and_invalid_ones_are_shown(string text, string glyphs)
    {
        var layout = Set(text, new TextStyle(100));
        // Spaces in the text make no glyph, so the ones in the expected string only separate
        // glyphs. The emoji is two chars in C# but must give a single question mark.
        Assert.Equal(glyphs, string.Join(' ', layout.Glyphs.ToArray().Select(Describe)));
    }

    [Theory]
    [InlineData("one two three", 0, "onetwothree")]
    [InlineData("one two three", 420, "onetwo|three")]
    [InlineData("one two three", 10, "one|two|three")]
    [InlineData("one\n\ntwo\n", 0, "one||two")]
    [InlineData("one two   \nthree", 385, "onetwo|three")]
    public void Lines_break_between_words(string text, float width, string lines)
    {
        var layout = Set(text, new TextStyle(100, TextAnchor.UpperLeft, width));
        // A line is 100 high at this size, so the height gives the number of lines, including
        // empty ones. A line break at the end adds none: "one\n\ntwo\n" has three.
        int count = (int)MathF.Round(layout.Size.Y / 100);
        var set = Enumerable.Range(0, count).Select(line =>
            string.Concat(layout.Glyphs.ToArray().Where(glyph => LineOf(glyph) == line).Select(glyph => glyph.Letter)));
        Assert.Equal(lines, string.Join('|', set));
        // Width 0 means no limit, and 10 is narrower than a single word, which then has to stick
        // out.
        Assert.All(layout.Glyphs.ToArray(), glyph => Assert.True(width is 0 or 10 || glyph.At.X + Letters.Advance(glyph.Letter) <= width));
    }

    [Fact]
    public void Letters_are_kerned()
    {
        var layout = Set("AVA", new TextStyle(50, TextAnchor.UpperLeft));
        // Halved because the text is set at size 50.
        float apart = (Letters.Advance('A') + Letters.Kerning('A', 'V')) / 2;
        Assert.True(Letters.Kerning('A', 'V') < 0);
        Assert.Equal(apart, layout.Glyphs[1].At.X, 3);
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, 0, -79)]
    [InlineData(TextAnchor.MiddleCenter, -0.5f, -35)]
    [InlineData(TextAnchor.LowerRight, -1, 21)]
    public void The_anchor_is_at_zero(TextAnchor anchor, float column, float baseline)
    {
        var layout = Set("OK", new TextStyle(100, anchor));
        Assert.Equal(new Vector2(column * layout.Size.X, baseline), layout.Glyphs[0].At);
    }

    private static TextLayout Set(string text, TextStyle style)
    {
        var layout = new TextLayout(Letters);
        // Setting another text first reveals glyphs, lines or styles that the second call fails to
        // clear.
        layout.Set("Something else that stood here\nbefore", new TextStyle(10));
        layout.Set(text, style);
        return layout;
    }

    private static int LineOf(Glyph glyph) => (int)(-glyph.At.Y / 100);

    private static string Describe(Glyph glyph)
    {
        string what = glyph.Icon >= 0 ? $"[{glyph.Icon}]" : glyph.Letter.ToString();
        string size = glyph.Scale == 1 ? "" : "*" + glyph.Scale.ToString(CultureInfo.InvariantCulture);
        // The packed color has red in its lowest byte, then green, then blue, so the bytes are
        // taken from the low end to get the usual #RRGGBB.
        string color = glyph.Color is { } own ? "#" + (own.Packed() & 0xFF).ToString("X2") + (own.Packed() >> 8 & 0xFF).ToString("X2") + (own.Packed() >> 16 & 0xFF).ToString("X2") : "";
        return what + size + color;
    }
}
