namespace Marigold.Engine;

/// <summary>
/// Pixels that quads can show: a page of packed pictures, or a canvas that is painted in the game. The window keeps what the
/// graphics card made of it in <see cref="Uploaded"/>.
/// </summary>
public abstract class Page(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>The window's own copy of the pixels.</summary>
    public IDisposable? Uploaded { get; set; }

    /// <summary>When it was last in a frame, by <see cref="Environment.TickCount64"/>.</summary>
    public long LastShown { get; internal set; }
}
