namespace Marigold.Art;

/// <summary>Gives each letter a second, fatter drawing. Lying behind it in another colour, that is its rim.</summary>
public static class Rim
{
    /// <summary>Of the 100 units from line to line.</summary>
    private const int Width = 10;

    public static IEnumerable<Drawing> AddTo(Drawing letter)
    {
        yield return letter;
        string fat = $"<g stroke=\"#FFFFFF\" stroke-width=\"{2 * Width}\" stroke-linejoin=\"round\">{letter.Markup}</g>";
        yield return letter with { Name = "rim/" + letter.Name, Markup = fat, Kind = DrawingKind.Rim };
    }
}
