namespace Marigold.Art;

/// <summary>Finds room for rectangles on a page, each as high up as it goes above those that lie there.</summary>
public sealed class Skyline(int width)
{
    private readonly List<(int X, int Y)> steps = [(0, 0)];

    /// <summary>The height taken so far.</summary>
    public int Height { get; private set; }

    /// <summary>Takes a place and gives its corner.</summary>
    public (int X, int Y) Place(int wide, int high)
    {
        var best = (X: 0, Y: int.MaxValue);
        for (int i = 0; i < steps.Count && steps[i].X + wide <= width; i++)
        {
            int y = Below(i, steps[i].X + wide);
            if (y < best.Y)
            {
                best = (steps[i].X, y);
            }
        }
        Cover(best.X, best.X + wide, best.Y + high);
        Height = Math.Max(Height, best.Y + high);
        return best;
    }

    /// <summary>The lowest edge of everything from a step on to <paramref name="end"/>.</summary>
    private int Below(int step, int end)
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
