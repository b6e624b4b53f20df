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
    /// <summary>The brushes of the magic drawing board.</summary>
    public sealed class DrawingConfig
    {
        /// <summary>With more strokes than this, the oldest fades.</summary>
        public int MaxDrawingLine { get; init; } = 100;
        [KeyedBy(typeof(BrushLine))] public List<BrushLineConfig> BrushLines { get; init; } = [];
    }

    public sealed class BrushLineConfig
    {
        /// <summary>The picture of the dot with which a stroke begins.</summary>
        public string? Dot { get; init; }

        /// <summary>The picture with which a stroke is drawn.</summary>
        public string? Material { get; init; }
        public bool PaintDrop { get; init; }

        /// <summary>How many of a hundred points drip.</summary>
        public float PaintDropRate { get; init; } = 10;
    }
}
