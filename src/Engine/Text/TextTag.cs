using System.Globalization;

namespace Marigold.Engine;

/// <summary>What a tag in a text does.</summary>
internal enum TextTagKind
{
    Size,
    Color,
    EndColor,
    Icon,
}

/// <summary>
/// A tag such as <c>&lt;size=75%&gt;</c>, <c>&lt;#FF0064&gt;</c>, <c>&lt;/color&gt;</c> or <c>&lt;sprite=0&gt;</c>. Anything else
/// in angle brackets is plain text.
/// </summary>
internal readonly record struct TextTag(TextTagKind Kind, int Length, float Size = 1, Color Color = default, int Icon = 0)
{
    /// <summary>Reads the tag at the start of the text.</summary>
    public static bool TryRead(ReadOnlySpan<char> text, out TextTag tag)
    {
        tag = default;
        int end = text.IndexOf('>');
        if (end < 0 || text[0] != '<')
        {
            return false;
        }
        var inside = text[1..end];
        int length = end + 1;
        if (inside is "/color")
        {
            tag = new(TextTagKind.EndColor, length);
        }
        else if (inside.StartsWith("#") && Color.TryParse(inside, out var color))
        {
            tag = new(TextTagKind.Color, length, Color: color);
        }
        else if (inside.StartsWith("size=") && inside.EndsWith("%") && TryReadNumber(inside[5..^1], out int percent) && percent > 0)
        {
            tag = new(TextTagKind.Size, length, Size: percent / 100f);
        }
        else if (inside.StartsWith("sprite=") && TryReadNumber(inside[7..], out int icon))
        {
            tag = new(TextTagKind.Icon, length, Icon: icon);
        }
        return tag.Length > 0;
    }

    private static bool TryReadNumber(ReadOnlySpan<char> text, out int number) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
