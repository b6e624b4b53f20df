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
    /// <summary>Settings for painting on a canvas.</summary>
    public sealed class DrawingConfig
    {
        /// <summary>The maximum number of lines; after that, each new line removes the oldest one.</summary>
        public int MaxDrawingLine { get; init; } = 100;
        [KeyedBy(typeof(BrushLine))] public List<BrushLineConfig> BrushLines { get; init; } = [];
    }

    public sealed class BrushLineConfig
    {
        /// <summary>Whether the paint drips.</summary>
        public bool PaintDrop { get; init; }

        /// <summary>Chance in percent that a point of the line drips. A line gets a point in every physics step.</summary>
        public float PaintDropRate { get; init; } = 10;
    }
}
