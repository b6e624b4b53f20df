namespace Marigold.Art;

/// <summary>
/// A drawing on its way to its page. If it was painted before, its measures are known, and it is only painted again if something else
/// on its page has changed.
/// </summary>
internal sealed class Print
{
    private readonly Lazy<Painting> painting;
    private readonly Lazy<Measures> measures;

    public Print(Drawing drawing, UInt128 key, Measures? known, Func<Painting> paint)
    {
        Drawing = drawing;
        Key = key;
        IsKnown = known is not null;
        painting = new(paint);
        measures = new(() => known ?? Painting.Measure());
    }

    public Drawing Drawing { get; }

    /// <summary>Names what it is made from.</summary>
    public UInt128 Key { get; }

    public bool IsKnown { get; }
    public Measures Measures => measures.Value;
    public Painting Painting => painting.Value;
}
