using Marigold.Engine;

namespace Marigold.Game;

public enum BrushLine
{
    Pencil,
    Brush,
    PaintBrush,
    RollerBrush,
}

public sealed partial class GameConfig
{
    /// <summary>How one paints on a canvas.</summary>
    public sealed class DrawingConfig
    {
        /// <summary>Beyond this the oldest line goes.</summary>
        public int MaxDrawingLine { get; init; } = 100;
        [KeyedBy(typeof(BrushLine))] public List<BrushLineConfig> BrushLines { get; init; } = [];
    }

    public sealed class BrushLineConfig
    {
        /// <summary>Its paint runs down.</summary>
        public bool PaintDrop { get; init; }

        /// <summary>How many of a hundred points drip; there are 50 a second.</summary>
        public float PaintDropRate { get; init; } = 10;
    }
}
