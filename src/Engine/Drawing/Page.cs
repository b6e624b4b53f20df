namespace Marigold.Engine;

/// <summary>A texture for quads: a page of packed pictures, or a canvas that is painted during the game.</summary>
public abstract class Page(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>The window's texture on the graphics card; null until it is loaded.</summary>
    public IDisposable? Uploaded { get; set; }

    /// <summary>When it was last needed, by <see cref="Environment.TickCount64"/>.</summary>
    public long LastShown { get; internal set; }
}
