namespace Marigold.Art;

/// <summary>
/// A drawing that is to be placed on a page. If its measures are known from the last painting, it is painted again only if something else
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

    /// <summary>Identifies the drawing by everything that affects its pixels.</summary>
    public UInt128 Key { get; }

    public bool IsKnown { get; }
    public Measures Measures => measures.Value;
    public Painting Painting => painting.Value;
}
