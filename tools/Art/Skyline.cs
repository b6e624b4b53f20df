namespace Marigold.Art;

/// <summary>Places rectangles on a page, each as close to the top as those placed before allow.</summary>
public sealed class Skyline(int width)
{
    private readonly List<(int X, int Y)> steps = [(0, 0)];

    /// <summary>The height used so far.</summary>
    public int Height { get; private set; }

    /// <summary>Places a rectangle and returns its upper left corner.</summary>
    public (int X, int Y) Place(int itemWidth, int itemHeight)
    {
        var best = (X: 0, Y: int.MaxValue);
        for (int i = 0; i < steps.Count && steps[i].X + itemWidth <= width; i++)
        {
            int y = BottomOf(i, steps[i].X + itemWidth);
            if (y < best.Y)
            {
                best = (steps[i].X, y);
            }
        }
        Cover(best.X, best.X + itemWidth, best.Y + itemHeight);
        Height = Math.Max(Height, best.Y + itemHeight);
        return best;
    }

    /// <summary>The lower edge of everything between a step and <paramref name="end"/>.</summary>
    private int BottomOf(int step, int end)
    {
        int y = 0;
        for (int i = step; i < steps.Count && steps[i].X < end; i++)
        {
            y = Math.Max(y, steps[i].Y);
        }
        return y;
    }

    private void Cover(int start, int end, int y)
    {
        int first = steps.FindIndex(step => step.X == start);
        int last = steps.FindLastIndex(step => step.X < end);
        int after = steps[last].Y;
        bool reachesNext = last + 1 < steps.Count ? steps[last + 1].X == end : end == width;
        steps.RemoveRange(first, last - first + 1);
        steps.Insert(first, (start, y));
        if (!reachesNext)
        {
            steps.Insert(first + 1, (end, after));
        }
    }
}
