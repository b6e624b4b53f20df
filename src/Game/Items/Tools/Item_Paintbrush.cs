using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Paints on whatever is there to be painted on: that asks it for its line.</summary>
public sealed class Item_Paintbrush : Item
{
    public BrushLine BrushLine { get; set; }

    /// <summary>The width of the line.</summary>
    public float LineSize { get; set; } = 10;
    public Color LineColor { get; set; }
}
