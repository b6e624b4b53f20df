namespace Marigold.Art;

/// <summary>Adds a bolder version of each letter. Shown behind the letter in another colour, it is its rim.</summary>
public static class Rim
{
    /// <summary>In units of the drawing; a line of text is 100 units high.</summary>
    private const int Width = 10;

    public static IEnumerable<Drawing> AddTo(Drawing letter)
    {
        yield return letter;
        string fat = $"<g stroke=\"#FFFFFF\" stroke-width=\"{2 * Width}\" stroke-linejoin=\"round\">{letter.Markup}</g>";
        yield return letter with { Name = "rim/" + letter.Name, Markup = fat, Kind = DrawingKind.Rim };
    }
}
