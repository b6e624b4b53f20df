using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Draws a picture as a panel of any size. The picture is cut at its pivot: the four corners keep their size, and the lines through
/// the pivot are stretched.
/// </summary>
public sealed class Frame : Drawable
{
    [Required] public Picture picture = null!;

    /// <summary>The size of the panel, which is never smaller than the picture.</summary>
    public Vector2 size;
    public Color color = Color.White;

    internal override void Draw(in DrawingPass pass)
    {
        var (min, max) = picture.Bounds;
        var spare = Vector2.Max(size - picture.Bounds.Size, Vector2.Zero) / 2;
        if (!pass.Sees(pass.ToView(new Box(min - spare, max + spare), Object.ToWorld)))
        {
            return;
        }
        var toView = Object.ToWorld * pass.WorldToView;
        ReadOnlySpan<Vector2> cuts = [min, Vector2.Zero, Vector2.Zero, max];
        ReadOnlySpan<Vector2> edges = [min - spare, -spare, spare, max + spare];
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var box = new Box(new(edges[column].X, edges[row].Y), new(edges[column + 1].X, edges[row + 1].Y));
                if (box.Size is { X: > 0, Y: > 0 })
                {
                    var source = new Box(new(cuts[column].X, cuts[row].Y), new(cuts[column + 1].X, cuts[row + 1].Y));
                    Add(pass.List, source, box, toView);
                }
            }
        }
    }

    private void Add(DrawList list, Box source, Box box, in Matrix3x2 toView)
    {
        var corners = list.AddQuad(picture.Page);
        Quad.Write(corners, box, toView, color.Packed());
        for (int i = 0; i < 4; i++)
        {
            corners[i].TexCoord = picture.ToPagePoint(source.Min + source.Size * new Vector2(i % 2, i / 2));
        }
    }
}
