using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of a canvas: whoever dips a finger in paints with its colour from then on.</summary>
public sealed class PaintPot : Furniture
{
    public Color color = Color.White;

    protected override void OnObjectAwake() => WhileEnabled(uiItem.Pressed, Dip);

    private void Dip()
    {
        if (Object.GetInParents<DrawCanvas>() is { } canvas)
        {
            canvas.lineColor = color;
        }
    }
}
