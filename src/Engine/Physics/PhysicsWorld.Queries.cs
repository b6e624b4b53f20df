using System.Numerics;

namespace Marigold.Engine;

// Questions about where things are at this very moment. The answers replace what was in the caller's list.
public sealed partial class PhysicsWorld
{
    private readonly List<Collider> candidates = [];

    /// <summary>The colliders at a point, those nearest to the viewer first.</summary>
    public void FindAt(Vector2 point, in ColliderFilter filter, List<Collider> found) => FindInCircle(point, 0, filter, found);

    /// <summary>The colliders that a circle touches, those nearest to the viewer first.</summary>
    public void FindInCircle(Vector2 center, float radius, in ColliderFilter filter, List<Collider> found)
    {
        found.Clear();
        Settle();
        colliders.Find(Box.Around(center, new(radius * 2)), candidates);
        foreach (var collider in candidates)
        {
            if (filter.Sees(collider) && collider.Figure.IsWithin(center, radius))
            {
                found.Add(collider);
            }
        }
        found.Sort(FrontToBack);
    }

    /// <summary>
    /// Everything along a line, in the order in which the line enters it. What the line starts in is hit at the start.
    /// </summary>
    public void CastLine(Vector2 from, Vector2 to, in ColliderFilter filter, List<LineHit> hits)
    {
        hits.Clear();
        Settle();
        colliders.Find(new(Vector2.Min(from, to), Vector2.Max(from, to)), candidates);
        foreach (var collider in candidates)
        {
            var line = new LineCut(from, to);
            if (filter.Sees(collider) && collider.Figure.Cut(ref line))
            {
                hits.Add(new(collider, line.Entry, (float)(line.Start * line.Length), (float)line.Start));
            }
        }
        hits.Sort(AlongTheLine);
    }

    private static int FrontToBack(Collider a, Collider b)
    {
        int order = a.Object.Position.Z.CompareTo(b.Object.Position.Z);
        return order != 0 ? order : a.Id.CompareTo(b.Id);
    }

    private static int AlongTheLine(LineHit a, LineHit b)
    {
        int order = a.Fraction.CompareTo(b.Fraction);
        return order != 0 ? order : a.Collider.Id.CompareTo(b.Collider.Id);
    }
}
