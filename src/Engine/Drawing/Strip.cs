using System.Numerics;

namespace Marigold.Engine;

/// <summary>Repeats a picture side by side, for walls, floors and hedges.</summary>
public sealed class Strip : Drawable
{
    [Required] public Picture picture = null!;

    /// <summary>The distance from one copy to the next.</summary>
    public float step = 250;
    public int times = 1;
    public Color color = Color.White;

    internal override void Draw(in DrawingPass pass)
    {
        for (int i = 0; i < times; i++)
        {
            var toWorld = Matrix3x2.CreateTranslation(i * step, 0) * Object.ToWorld;
            if (pass.Sees(picture, toWorld))
            {
                picture.AddTo(pass.List, toWorld * pass.WorldToView, color.Packed());
            }
        }
    }
}
