using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A brush for painting on a canvas, which reads the kind, width and colour of the line from it.</summary>
public sealed class Item_Paintbrush : Item
{
    public BrushLine BrushLine { get; set; }

    public float LineSize { get; set; } = 10;
    public Color LineColor { get; set; }
}
