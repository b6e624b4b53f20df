using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The two layouts of a spot: all objects stand at one point, or each stands where it was put down in a box.
public abstract partial class HoldingSpot
{
    /// <summary>Depth between an object and the next one in front of it.</summary>
    private const float DepthStep = 0.001f;

    /// <summary>Distance between the positions that are tried until one is free.</summary>
    private const float SearchStep = 10;

    /// <summary>An object this close to its last place hasn't been moved.</summary>
    private const float Tolerance = 0.1f;

    /// <summary>Whether the objects in the box form a row, small ones in front, whenever a new one is put there.</summary>
    public bool sideBySide;

    protected bool IsMirrored => GetChildParent().Scale.X < 0;

    /// <summary>The position at the point. Later objects stand in front of earlier ones.</summary>
    protected virtual Vector3 PositionAtPoint(DraggableObject thing) => new(0, thing.GetSize().Y / 2, DepthInRow(thing));

    /// <summary>The position in the box. Objects that stand lower are nearer; in a row, it is the smaller ones.</summary>
    protected virtual Vector3 PositionInSpace(DraggableObject thing, BoxCollider space)
    {
        var foot = ClampToSpace(space, thing, thing.GetBasePosition());
        float y = foot.Y + thing.GetBottomExtents(IsMirrored);
        float ownX = thing.LastPlaceIn(space.Object)?.X ?? space.Object.ToLocalPoint(thing.Position).X;
        return sideBySide
            ? new(ownX, y, DepthFrom(Floor.HalfScreen - thing.GetSize().Y))
            : FindFreePosition(space, thing, new(foot.X, y, DepthFrom(space.Size.Y / 2 - foot.Y)));
    }

    /// <summary>The nearest free position to the left or right. If none is free, the one where objects hide each other least.</summary>
    protected Vector3 FindFreePosition(BoxCollider space, DraggableObject thing, Vector3 position)
    {
        if (thing.LastPlaceIn(space.Object) is { } last && MathF.Abs(last.X - position.X) < Tolerance)
        {
            return position;
        }
        var others = OthersIn(space, thing).ToList();
        float maxOffset = MathF.Max(0, (space.Size.X - thing.GetSize().X) / 2);
        var (best, leastHidden) = (position, float.PositiveInfinity);
        for (float distance = 0; distance <= space.Size.X && leastHidden > 1; distance += SearchStep)
        {
            foreach (float x in (ReadOnlySpan<float>)[position.X - distance, position.X + distance])
            {
                bool isInside = distance == 0 || MathF.Abs(x) <= maxOffset;
                float hidden = isInside ? MostHidden(OutlineAt(position with { X = x }, thing), others) : float.PositiveInfinity;
                if (hidden < leastHidden)
                {
                    (best, leastHidden) = (position with { X = x }, hidden);
                }
            }
        }
        return best;
    }

    /// <summary>The largest share of an object that others may hide.</summary>
    protected virtual float MaxHiddenShare(DraggableObject thing) => 0.75f;

    /// <summary>Closes gaps in depth at a point, and sorts all objects by depth. Of equal ones, the latest is in front.</summary>
    protected virtual void RefreshDepths()
    {
        var parent = GetChildParent();
        var settled = children.Where(child => child.Object.Parent == parent).ToList();
        for (int i = 0; i < settled.Count && Space is null; i++)
        {
            settled[i].LocalPosition = settled[i].LocalPosition with { Z = -DepthStep * (i + 1) };
        }
        int order = 0;
        foreach (var child in settled.OrderByDescending(child => child.LocalPosition.Z))
        {
            child.SetSortingOrder(order++);
        }
    }

    /// <summary>
    /// The position in the box that is nearest to this point, with the object's left and right sides inside, too. Of an object that is wider
    /// than the box, only the left side is.
    /// </summary>
    protected Vector2 ClampToSpace(BoxCollider space, DraggableObject thing, Vector3 point)
    {
        var half = space.Size / 2;
        var at = space.Object.ToLocalPoint(point.AsVector2());
        if (thing.LastPlaceIn(space.Object) is { } last)
        {
            at += (last - space.Object.ToLocalPoint(thing.Position)).AsVector2(); // a finger that only pressed it has slipped
        }
        float left = thing.GetLeftExtents(IsMirrored);
        float right = thing.GetRightExtents(IsMirrored);
        float x = MathF.Max(MathF.Min(at.X, half.X - right), left - half.X);
        return new(x, Math.Clamp(at.Y, -half.Y, half.Y));
    }

    protected float DepthInRow(DraggableObject thing) => -DepthStep * (children.IndexOf(thing) + 1);

    /// <summary>The depth at this distance from the edge of the box where the farthest objects are.</summary>
    protected static float DepthFrom(float distance) => -DepthStep - Math.Clamp(distance * DepthStep, 0, 0.999f);

    private float XInRow(BoxCollider space, DraggableObject thing)
    {
        var row = children.OrderBy(child => space.Object.ToLocalPoint(child.Position).X).ToList();
        float totalWidth = row.Sum(static child => child.GetSize().X);
        float widthToLeft = row.TakeWhile(child => child != thing).Sum(static child => child.GetSize().X);
        float width = thing.GetSize().X;
        float maxOffset = MathF.Max(width / 5, (space.Size.X - width) / 2); // a wide object sticks out a little rather than hide another
        return Math.Clamp((widthToLeft + (width - totalWidth) / 2) * MathF.Min(1, space.Size.X / totalWidth), -maxOffset, maxOffset);
    }

    /// <summary>Moves all objects so that they stand next to each other.</summary>
    private void FormRow(BoxCollider space, bool playAnimate)
    {
        foreach (var (child, x) in children.Select(child => (child, XInRow(space, child))).ToArray())
        {
            var place = PlaceOf(child);
            child.Settle(place with { At = place.At with { X = x } }, playAnimate, OnSettled);
        }
    }

    /// <summary>All other objects in the space, including those that are still on the way there.</summary>
    private IEnumerable<Outline> OthersIn(BoxCollider space, DraggableObject thing)
    {
        foreach (var child in children)
        {
            if (child != thing && child.PositionIn(space.Object) is { } at)
            {
                yield return OutlineAt(at, child);
            }
        }
    }

    /// <summary>How much of an object is hidden, or of any other that it helps to hide, whichever is more. 1 is still allowed.</summary>
    private static float MostHidden(Outline thing, List<Outline> others)
    {
        float most = thing.HiddenBy(others.FindAll(other => other.Z < thing.Z));
        for (int i = 0; i < others.Count; i++)
        {
            var other = others[i];
            if (other.Z >= thing.Z && other.Box.Overlaps(thing.Box))
            {
                var inFront = others.Where((one, index) => one.Z < other.Z || (one.Z == other.Z && index > i)).Append(thing);
                most = MathF.Max(most, other.HiddenBy([.. inFront]));
            }
        }
        return most;
    }

    private Outline OutlineAt(Vector3 at, DraggableObject thing) =>
        new(Box.Around(at.AsVector2(), new(thing.GetSize().X, thing.GetSize().Y)), at.Z, MaxHiddenShare(thing));

    /// <summary>The box and the depth of an object, and the largest share of it that others may hide.</summary>
    private readonly record struct Outline(Box Box, float Z, float MaxHiddenShare)
    {
        /// <summary>How much of it is hidden, relative to that share.</summary>
        public float HiddenBy(List<Outline> inFront)
        {
            int hidden = 0;
            for (int i = 0; i < Box.SampleCount; i++)
            {
                var point = Box.Sample(i);
                hidden += inFront.Exists(other => other.Box.Contains(point)) ? 1 : 0;
            }
            return hidden / (Box.SampleCount * MaxHiddenShare);
        }
    }
}
