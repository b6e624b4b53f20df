using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Hair or a garment, which lies in several layers on and behind a person. Content names the pieces it is
/// made of, "long trousers cape", and which layers each piece covers; the pictures follow from that.
/// </summary>
public abstract class LayeredLook
{
    private Dictionary<string, string> images = [];

    [Main] public string Pieces { get; init; } = "";

    protected string Part(string layer) => images.GetValueOrDefault(layer, Texture2dString.Blank);

    /// <summary>Finds the pictures of a whole list. What isn't drawn yet looks like the one before it, so that nobody is ever left bare.</summary>
    /// <param name="pictureOf">The picture of a piece of a look: its name without the layer.</param>
    internal static void FindImages(
        IReadOnlyList<LayeredLook> looks,
        Dictionary<string, List<string>> layersOf,
        Func<int, string, string> pictureOf,
        Action<string> report)
    {
        for (int i = 0; i < looks.Count; i++)
        {
            if (looks[i].Pieces == "" && i > 1)
            {
                looks[i].images = looks[i - 1].images;
            }
            foreach (string piece in looks[i].Pieces.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (!layersOf.TryGetValue(piece, out var layers))
                {
                    report($"\"{piece}\" in \"{looks[i].Pieces}\" is none of the pieces at the top.");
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
