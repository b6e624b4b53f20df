using System.Numerics;

namespace Marigold.Engine;

// Queries about the current positions. The results replace the contents of the caller's list.
public sealed partial class PhysicsWorld
{
    private readonly List<Collider> candidates = [];

    /// <summary>Finds the colliders at a point, nearest to the viewer first.</summary>
    public void FindAt(Vector2 point, in ColliderFilter filter, List<Collider> found) => FindInCircle(point, 0, filter, found);

    /// <summary>Finds the colliders that a circle touches, nearest to the viewer first.</summary>
    public void FindInCircle(Vector2 center, float radius, in ColliderFilter filter, List<Collider> found)
    {
        found.Clear();
        UpdateColliders();
        colliders.Find(Box.Around(center, new(radius * 2)), candidates);
        foreach (var collider in candidates)
        {
            if (filter.Sees(collider) && collider.Shape.IsWithin(center, radius))
            {
                found.Add(collider);
            }
        }
        found.Sort(FrontToBack);
    }

    /// <summary>Finds the colliders along a line, in the order in which it enters them. Colliders around its start are hit there.</summary>
    public void CastLine(Vector2 from, Vector2 to, in ColliderFilter filter, List<LineHit> hits)
    {
        hits.Clear();
        UpdateColliders();
        colliders.Find(new(Vector2.Min(from, to), Vector2.Max(from, to)), candidates);
        foreach (var collider in candidates)
        {
            var line = new LineCut(from, to);
            if (filter.Sees(collider) && collider.Shape.Cut(ref line))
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
