using System.Numerics;

namespace Marigold.Engine;

/// <summary>Shows a text at its object's position.</summary>
public sealed class Text : Drawable
{
    private TextLayout? layout;
    private (string Text, TextStyle Style) laidOut;

    public string text = "";

    /// <summary>The line height.</summary>
    public float size = 40;
    public TextAnchor anchor = TextAnchor.MiddleCenter;

    /// <summary>The maximum width of a line; 0 turns off wrapping.</summary>
    public float width;
    public Color color = Color.White;

    /// <summary>The outline colour; clear for none.</summary>
    public Color rim = Color.Clear;

    /// <summary>The size of the whole text, in the object's own units.</summary>
    public Vector2 Size => Layout()?.Size ?? Vector2.Zero;

    internal override void Draw(in DrawingPass pass)
    {
        if (text.Length > 0 && color.A > 0 && Layout() is { } layout && pass.Sees(pass.ToView(OuterBox(layout), Object.ToWorld)))
        {
            Stage.Drawing.Font!.Draw(pass.List, layout, Object.ToWorld * pass.WorldToView, color, rim);
        }
    }

    /// <summary>A box that contains the text and its outline, whatever the anchor.</summary>
    private Box OuterBox(TextLayout layout) => Box.Around(Vector2.Zero, (layout.Size + new Vector2(size)) * 2);

    /// <summary>Lays the text out if it has changed. Null on a stage without a font.</summary>
    private TextLayout? Layout()
    {
        if (Stage.Drawing.Font is not { } font)
        {
            return null;
        }
        var style = new TextStyle(size, anchor, width);
        if (layout is null || laidOut != (text, style))
        {
            layout ??= new(font.Metrics);
            layout.Set(text, style);
            laidOut = (text, style);
        }
        return layout;
    }
}
