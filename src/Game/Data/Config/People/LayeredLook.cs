using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Hair or a garment, which lies in several layers on and behind a person. Content names the pieces it is
/// made of, "long trousers cape", and which layers each piece covers; the pictures follow from that.
/// </summary>
public class LayeredLook
{
    private readonly Dictionary<string, string> images = [];

    [Main] public string Pieces { get; init; } = "";

    /// <summary>What is written about it, or about the one before it that is cut alike.</summary>
    protected IReadOnlyList<string> Words { get; private set; } = [];

    /// <summary>All its pictures.</summary>
    public IEnumerable<string> PartImages => images.Values;

    /// <summary>The picture for one of a person's layers.</summary>
    public string PartImage(string layer) => images.GetValueOrDefault(layer, Texture2dString.Blank);

    /// <summary>
    /// Finds the pictures of a whole list. What isn't written is cut like the one before it, so that a garment in
    /// another colour needs no line of its own.
    /// </summary>
    /// <param name="pictureOf">The picture of a piece of a look, without its layer.</param>
    /// <param name="report">Takes the written text and what is wrong in it.</param>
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
                    report(pieces, $"\"{piece}\" is none of the pieces at the top.");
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
