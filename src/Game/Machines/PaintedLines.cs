/*
 * Start hands out a line that paints on the page of the newest layer, and the caller draws through
 * it. Layers, and the lines in each, stay in order of age: new lines join the last layer, and the
 * limit drops the first line of the first layer. As lines share a page, dropping one means
 * clearing that page and repainting the lines left on it.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>All lines painted on a surface, up to a limit. They are spread over layers, so that removing one repaints few others.</summary>
internal sealed class PaintedLines(SceneObject surface, Vector2 size)
{
    private const int LinesPerLayer = 10;

    private readonly List<Layer> layers = [];
    private int nextOrder;

    public PaintedLine Start(float width, Color color)
    {
        if (layers.Sum(layer => layer.Lines.Count) >= GameConfig.Drawing.MaxDrawingLine)
        {
            RemoveOldest();
        }
        if (layers is [] or [.., { Lines.Count: >= LinesPerLayer }])
        {
            AddLayer();
        }
        var line = new PaintedLine(layers[^1].Page, width, color);
        layers[^1].Lines.Add(line);
        return line;
    }

    public void Clear()
    {
        while (layers.Count > 0)
        {
            Remove(layers[0]);
        }
    }

    private void AddLayer()
    {
        var page = new PaintedPage(size);
        var layerObject = new SceneObject("sheet");
        layerObject.Add(new Painting { page = page, order = nextOrder++ });
        layerObject.SetParent(surface, keepWorldPlacement: false);
        layers.Add(new(layerObject, page));
    }

    private void RemoveOldest()
    {
        var lines = layers[0].Lines;
        // The caller may still be drawing this line; the flag stops it from painting on the page
        // again.
        lines[0].IsGone = true;
        lines.RemoveAt(0);
        layers[0].Page.Clear();
        lines.ForEach(line => line.PaintAgain());
        // An empty layer left at the front would give the next removal no line to take.
        if (lines.Count == 0)
        {
            Remove(layers[0]);
        }
    }

    private void Remove(Layer layer)
    {
        layer.Lines.ForEach(line => line.IsGone = true);
        layer.Object.Destroy();
        layer.Page.Uploaded?.Dispose();
        layers.Remove(layer);
    }

    private sealed record Layer(SceneObject Object, PaintedPage Page)
    {
        public List<PaintedLine> Lines { get; } = [];
    }
}
