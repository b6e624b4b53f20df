using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Hair or a garment, drawn in several layers in front of and behind the body. Content lists its pieces ("long trousers cape") and the
/// layers that each piece covers; the pictures are derived from that.
/// </summary>
public class LayeredLook
{
    private readonly Dictionary<string, string> images = [];

    [Main] public string Pieces { get; init; } = "";

    /// <summary>The words that describe it, or those of the previous look if it has none.</summary>
    protected IReadOnlyList<string> Words { get; private set; } = [];

    /// <summary>The names of all its pictures.</summary>
    public IEnumerable<string> PartImages => images.Values;

    /// <summary>The name of its picture for a layer.</summary>
    public string PartImage(string layer) => images.GetValueOrDefault(layer, Texture2dString.Blank);

    /// <summary>
    /// Finds the pictures of a list of looks. A look without pieces has those of the previous one, so that a garment in another colour
    /// needs no entry of its own.
    /// </summary>
    /// <param name="pictureOf">Returns the name of the picture of a look's piece, without the layer.</param>
    /// <param name="report">Called with a faulty text and what is wrong with it.</param>
    internal static void FindImages(
        IReadOnlyList<LayeredLook> looks,
        Dictionary<string, List<string>> layersOf,
        Func<int, string, string> pictureOf,
        Action<string, string> report)
    {
        string pieces = "";
        for (int i = 0; i < looks.Count; i++)
        {
            pieces = looks[i].Pieces == "" ? pieces : looks[i].Pieces;
            looks[i].Words = pieces.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            foreach (string piece in looks[i].Words)
            {
                if (!layersOf.TryGetValue(piece, out var layers))
                {
                    report(pieces, $"\"{piece}\" isn't defined at the top of the file.");
                    continue;
                }
                foreach (string layer in layers)
                {
                    looks[i].images[layer] = $"{pictureOf(i, piece)}_{layer}";
                }
            }
        }
    }
}
