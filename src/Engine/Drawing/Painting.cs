using System.Numerics;

namespace Marigold.Engine;

/// <summary>Shows a painted canvas, centred on the object.</summary>
public sealed class Painting : Drawable
{
    /// <summary>The canvas to show, if any.</summary>
    public PaintedPage? page;
    public Color color = Color.White;

    internal override void Draw(in DrawingPass pass)
    {
        if (page is null)
        {
            return;
        }
        var box = Box.Around(Vector2.Zero, page.Size);
        if (pass.Sees(pass.ToView(box, Object.ToWorld)))
        {
            Quad.Write(pass.List.AddQuad(page), box, Object.ToWorld * pass.WorldToView, color.Premultiplied().Packed());
        }
    }
}
