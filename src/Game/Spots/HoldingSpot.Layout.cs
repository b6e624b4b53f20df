using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The two ways in which things stand in a spot: on one point, or in a box, each where it was put down.
public abstract partial class HoldingSpot
{
    /// <summary>From one thing to the next that stands before it.</summary>
    private const float Step = 0.001f;

    /// <summary>From one place to the next that is tried, until one is free.</summary>
    private const float Stride = 10;

    /// <summary>No more than this share of anything may lie behind another one.</summary>
    protected virtual float MostHidden => 0.75f;

    /// <summary>In the box they stand in a row, the small before the tall, and move over for whoever comes: all of them are to be seen.</summary>
    public bool sideBySide;

    /// <summary>The later one stands before the earlier ones.</summary>
    protected virtual Vector3 OnPoint(DraggableObject thing) => new(0, thing.GetSize().Y / 2, DepthInRow(thing));

    /// <summary>Inside the box; what stands lower is nearer.</summary>
    protected virtual Vector3 InSpace(DraggableObject thing, BoxCollider space)
    {
        var foot = Inside(space, thing, thing.GetBasePosition());
        var place = new Vector3(foot.X, foot.Y + thing.GetBottomExtents(IsMirrored), DepthFrom(space.Size.Y / 2 - foot.Y));
        return sideBySide ? new(PlaceInRow(space, thing), place.Y, DepthFrom(Floor.HalfScreen - thing.GetSize().Y)) : Apart(space, thing, place);
    }

    private float PlaceInRow(BoxCollider space, DraggableObject thing)
    {
        var row = children.OrderBy(child => space.Object.ToLocalPoint(child.Position).X).ToList();
        float all = row.Sum(static child => child.GetSize().X);
        float before = row.TakeWhile(child => child != thing).Sum(static child => child.GetSize().X);
        float width = thing.GetSize().X;
        float room = MathF.Max(0, (space.Size.X - width) / 2);
        return Math.Clamp((before + (width - all) / 2) * MathF.Min(1, space.Size.X / all), -room, room);
    }

    private void MoveOver(DraggableObject guest, bool playAnimate)
    {
        foreach (var other in sideBySide ? children.Where(other => other != guest && !other.IsTouching).ToArray() : [])
        {
            OrganizeChild(other, playAnimate);
        }
    }

    /// <summary>The nearest place beside that at which it hides nobody, and nobody hides it; in a crowd the one at which most is to be seen.</summary>
    protected Vector3 Apart(BoxCollider space, DraggableObject thing, Vector3 place)
    {
        var size = Flat(thing);
        var others = Others(space, thing).Select(other => (Box.Around(other.At.AsVector2(), Flat(other.Child)), other.At.Z)).ToList();
        float room = MathF.Max(0, (space.Size.X - size.X) / 2);
        var (best, least) = (place, float.PositiveInfinity);
        for (float aside = 0; aside <= space.Size.X && least > MostHidden; aside += Stride)
        {
            foreach (float x in (ReadOnlySpan<float>)[place.X - aside, place.X + aside])
            {
                float hidden = aside == 0 || MathF.Abs(x) <= room ? Hidden(Box.Around(new(x, place.Y), size), place.Z, others) : 1;
                if (hidden < least)
                {
                    (best, least) = (place with { X = x }, hidden);
                }
            }
        }
        return best;
    }

    /// <summary>Who else is in the box, and where. Two fingers may let go at once: whoever is still on the way has a place already.</summary>
    private IEnumerable<(DraggableObject Child, Vector3 At)> Others(BoxCollider space, DraggableObject thing)
    {
        foreach (var child in children)
        {
            if (child != thing && child.PlaceIn(space.Object) is { } at)
            {
                yield return (child, at);
            }
        }
    }

    private static Vector2 Flat(DraggableObject thing) => new(thing.GetSize().X, thing.GetSize().Y);

    /// <summary>The largest share that is hidden of it, or of anybody whom it helps to hide.</summary>
    private static float Hidden(Box box, float z, List<(Box Box, float Z)> others)
    {
        float most = Covered(box, others.FindAll(other => other.Z < z));
        for (int i = 0; i < others.Count; i++)
        {
            var (other, depth) = others[i];
            if (depth >= z && other.Meets(box))
            {
                var before = others.Where((one, place) => one.Z < depth || (one.Z == depth && place > i)).Append((box, z));
                most = MathF.Max(most, Covered(other, [.. before]));
            }
        }
        return most;
    }

    /// <summary>The share of some points all over it that lie behind others.</summary>
    private static float Covered(Box box, List<(Box Box, float Z)> before)
    {
        const int Tries = 5;
        int covered = 0;
        for (int i = 0; i < Tries * Tries && before.Count > 0; i++)
        {
            var point = box.Min + box.Size * (new Vector2(i % Tries + 0.5f, i / Tries + 0.5f) / Tries);
            covered += before.Exists(other => other.Box.Contains(point)) ? 1 : 0;
        }
        return covered / (float)(Tries * Tries);
    }

    protected bool IsMirrored => GetChildParent().Scale.X < 0;

    protected float DepthInRow(DraggableObject thing) => -Step * (children.IndexOf(thing) + 1);

    /// <summary>The nearer, the farther it is from the edge of the box where the farthest ones are.</summary>
    protected static float DepthFrom(float edge) => -Step - Math.Clamp(edge * Step, 0, 0.999f);

    /// <summary>The place in the box that is nearest to a point of the thing, such that its sides are inside, too.</summary>
    protected Vector2 Inside(BoxCollider space, DraggableObject thing, Vector3 point)
    {
        var half = space.Size / 2;
        var at = space.Object.ToLocalPoint(point.AsVector2());
        float left = thing.GetLeftExtents(IsMirrored);
        float right = thing.GetRightExtents(IsMirrored);
        float x = at.X - left < -half.X ? left - half.X : at.X + right > half.X ? half.X - right : at.X;
        return new(x, Math.Clamp(at.Y, -half.Y, half.Y));
    }

    /// <summary>On a point the places in the row close up. The nearer ones are drawn before the others, and of equals the last that came.</summary>
    protected virtual void RefreshDepths()
    {
        var home = GetChildParent();
        var settled = children.Where(child => child.Object.Parent == home).ToList();
        for (int i = 0; i < settled.Count && Space is null; i++)
        {
            settled[i].LocalPosition = settled[i].LocalPosition with { Z = -Step * (i + 1) };
        }
        int order = 0;
        foreach (var child in settled.OrderByDescending(child => child.LocalPosition.Z))
        {
            child.SetSortingOrder(order++);
        }
    }
}
