using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// The part of a line that is left after cutting it at edges. It calculates with doubles, so that a hit on a floor returns exactly the
/// floor's height.
/// </summary>
internal struct LineCut(Vector2 from, Vector2 to)
{
    private readonly double x = from.X;
    private readonly double y = from.Y;
    private readonly double dx = (double)to.X - from.X;
    private readonly double dy = (double)to.Y - from.Y;

    /// <summary>Where the remaining part starts and ends, as fractions of the whole line.</summary>
    public double Start { get; private set; } = 0;
    public double End { get; private set; } = 1;

    public readonly double Length => Math.Sqrt(dx * dx + dy * dy);
    public readonly Vector2 Entry => new((float)(x + dx * Start), (float)(y + dy * Start));

    /// <summary>Cuts off the part outside an edge. Returns false if nothing is left.</summary>
    public bool CutBeyond(Vector2 edge, Vector2 outward)
    {
        double beyond = (x - edge.X) * outward.X + (y - edge.Y) * outward.Y;
        double change = dx * outward.X + dy * outward.Y;
        if (change == 0)
        {
            return beyond <= 0;
        }
        double crossing = -beyond / change;
        if (change < 0)
        {
            Start = Math.Max(Start, crossing);
        }
        else
        {
            End = Math.Min(End, crossing);
        }
        return Start <= End;
    }

    public bool CutOutside(Box box) =>
        CutBeyond(box.Min, -Vector2.UnitX) && CutBeyond(box.Min, -Vector2.UnitY)
        && CutBeyond(box.Max, Vector2.UnitX) && CutBeyond(box.Max, Vector2.UnitY);

    public bool CutOutsideCircle(Vector2 center, float radius)
    {
        double awayX = x - center.X;
        double awayY = y - center.Y;
        double outside = awayX * awayX + awayY * awayY - (double)radius * radius;
        double length = dx * dx + dy * dy;
        if (length == 0)
        {
            return outside <= 0;
        }
        double nearest = -(awayX * dx + awayY * dy) / length;
        double half = nearest * nearest - outside / length;
        if (half < 0)
        {
            return false;
        }
        half = Math.Sqrt(half);
        Start = Math.Max(Start, nearest - half);
        End = Math.Min(End, nearest + half);
        return Start <= End;
    }
}
