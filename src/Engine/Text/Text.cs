using System.Numerics;

namespace Marigold.Engine;

/// <summary>Shows a text where its object stands.</summary>
public sealed class Text : Drawable
{
    private TextLayout? layout;
    private (string Text, TextStyle Style) laidOut;

    public string text = "";

    /// <summary>From line to line.</summary>
    public float size = 40;
    public TextAnchor anchor = TextAnchor.MiddleCenter;

    /// <summary>Longer lines are broken; 0 never breaks.</summary>
    public float width;
    public Color color = Color.White;

    /// <summary>The colour around the letters; clear for none.</summary>
    public Color rim = Color.Clear;

    /// <summary>How much room it takes, in units of its object.</summary>
    public Vector2 Size => Layout()?.Size ?? Vector2.Zero;

    internal override void Draw(in DrawingPass pass)
    {
        if (text.Length > 0 && color.A > 0 && Layout() is { } set && pass.Sees(pass.InView(Reach(set), Object.ToWorld)))
        {
            Stage.Drawing.Lettering!.Draw(pass.List, set, Object.ToWorld * pass.WorldToView, color, rim);
        }
    }

    /// <summary>A box that holds it wherever its anchor lies, with its rim.</summary>
    private Box Reach(TextLayout set) => Box.Around(Vector2.Zero, (set.Size + new Vector2(size)) * 2);

    /// <summary>Null on a stage without letters.</summary>
    private TextLayout? Layout()
    {
        if (Stage.Drawing.Lettering is not { } lettering)
        {
            return null;
        }
        var style = new TextStyle(size, anchor, width);
        if (layout is null || laidOut != (text, style))
        {
            layout ??= new(lettering.Metrics);
            layout.Set(text, style);
            laidOut = (text, style);
        }
        return layout;
    }
}
