namespace Marigold.Engine;

/// <summary>
/// How the pixels of a page lie in memory: the whole page and then smaller and smaller copies, each half as large, so that small
/// things look smooth, too.
/// </summary>
/// <param name="IsPlain">
/// Four bytes a pixel in place of <see cref="PixelBlocks"/>: for skies and other colours that pass into one another.
/// </param>
/// <param name="HasCopies">What is never small needs none, and is painted faster without a graphics card.</param>
public readonly record struct PixelLayout(int Width, int Height, bool IsPlain, bool HasCopies)
{
    /// <summary>The page and its copies, down to a single pixel.</summary>
    public int Levels => HasCopies ? int.Log2(Math.Max(Width, Height)) + 1 : 1;

    public int Size => Enumerable.Range(0, Levels).Sum(SizeOf);

    public int WidthOf(int level) => Math.Max(Width >> level, 1);

    public int HeightOf(int level) => Math.Max(Height >> level, 1);

    public int SizeOf(int level) =>
        IsPlain ? WidthOf(level) * HeightOf(level) * 4 : PixelBlocks.SizeOf(WidthOf(level), HeightOf(level));
}
