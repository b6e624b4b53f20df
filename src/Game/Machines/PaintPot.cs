using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A paint pot on a canvas. Touching it selects its colour for painting with fingers.</summary>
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
