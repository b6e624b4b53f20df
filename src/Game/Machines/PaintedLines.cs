using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// All that is painted on a surface. If there is too much, the oldest line goes. They lie on several sheets of glass, the newest in
/// front, so that only a few others have to be painted again then.
/// </summary>
internal sealed class PaintedLines(SceneObject surface, Vector2 size)
{
    private const int LinesOnSheet = 10;

    private readonly List<Sheet> sheets = [];
    private int newest;

    public PaintedLine Start(float width, Color color)
    {
        if (sheets.Sum(sheet => sheet.Lines.Count) >= GameConfig.Drawing.MaxDrawingLine)
        {
            RemoveOldest();
        }
        if (sheets is [] or [.., { Lines.Count: >= LinesOnSheet }])
        {
            AddSheet();
        }
        var line = new PaintedLine(sheets[^1].Page, width, color);
        sheets[^1].Lines.Add(line);
        return line;
    }

    public void Clear()
    {
        while (sheets.Count > 0)
        {
            Remove(sheets[0]);
        }
    }

    private void AddSheet()
    {
        var page = new PaintedPage(size);
        var glass = new SceneObject("sheet");
        glass.Add(new Painting { page = page, order = newest++ });
        glass.SetParent(surface, keepWorldPlacement: false);
        sheets.Add(new(glass, page));
    }

    private void RemoveOldest()
    {
        var lines = sheets[0].Lines;
        lines[0].IsGone = true;
        lines.RemoveAt(0);
        sheets[0].Page.Clear();
        lines.ForEach(line => line.PaintAgain());
        if (lines.Count == 0)
        {
            Remove(sheets[0]);
        }
    }

    private void Remove(Sheet sheet)
    {
        sheet.Lines.ForEach(line => line.IsGone = true);
        sheet.Glass.Destroy();
        sheet.Page.Uploaded?.Dispose();
        sheets.Remove(sheet);
    }

    private sealed record Sheet(SceneObject Glass, PaintedPage Page)
    {
        public List<PaintedLine> Lines { get; } = [];
    }
}
