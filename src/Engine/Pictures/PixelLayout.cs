namespace Marigold.Engine;

/// <summary>
/// How the pixels of a page are stored: the full page, then its mipmaps, each half as wide and high, so that pictures look smooth when
/// they are scaled down.
/// </summary>
/// <param name="IsUncompressed">
/// Whether pixels are uncompressed, with four bytes each, instead of <see cref="PixelBlocks"/>. Used for skies and other gradients.
/// </param>
/// <param name="HasMipmaps">
/// Whether there are mipmaps. Scenery that is never scaled down has none, since pages without them draw faster on computers that have no
/// graphics card.
/// </param>
public readonly record struct PixelLayout(int Width, int Height, bool IsUncompressed, bool HasMipmaps)
{
    /// <summary>The number of mipmap levels, including the full page.</summary>
    public int Levels => HasMipmaps ? int.Log2(Math.Max(Width, Height)) + 1 : 1;

    public int Size => Enumerable.Range(0, Levels).Sum(SizeOf);

    public int WidthOf(int level) => Math.Max(Width >> level, 1);

    public int HeightOf(int level) => Math.Max(Height >> level, 1);

    public int SizeOf(int level) =>
        IsUncompressed ? WidthOf(level) * HeightOf(level) * 4 : PixelBlocks.SizeOf(WidthOf(level), HeightOf(level));
}
