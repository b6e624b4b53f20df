using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Keeps the room that a piece of furniture takes up free of loose things: what nobody wants there is moved aside, to where a finger
/// finds it.
/// </summary>
public sealed class PushOut
{
    /// <summary>So far beside or above the extent a thing is put down. Below it, its own footprint counts.</summary>
    private const float Gap = 10;

    /// <summary>Loose things that get here by themselves are moved aside, too.</summary>
    public bool autoBlockOnTrigger = true;
    public BlockMode blockMode;
    public bool blockLevitateObject;

    /// <summary>Out of reach while it moves; else it can be tapped.</summary>
    public bool continuousBlock = true;

    private AreaObject owner = null!;
    private Collider extent = null!;
    private float ceiling;

    /// <param name="extent">The room that is kept free. Nothing has to meet it: it is only asked.</param>
    /// <param name="ceiling">No thing comes to lie farther back than this, counted from the owner.</param>
    public void Begin(AreaObject owner, Collider extent, float ceiling = -1)
    {
        (this.owner, this.extent, this.ceiling) = (owner, extent, ceiling);
        extent.Enabled = false;
    }

    /// <summary>Something has come here without a finger.</summary>
    public void Meet(DraggableObject strayed)
    {
        if (autoBlockOnTrigger)
        {
            BlockObject(strayed);
        }
    }

    /// <summary>Whether the line on which its feet stand crosses the extent.</summary>
    public bool IsOverlappingExtent(DraggableObject thing)
    {
        var (left, right) = FeetOf(thing);
        return extent.EntryOf(left, right) is not null;
    }

    /// <param name="isFocused">It is drawn before everything else while it goes.</param>
    public void BlockObject(DraggableObject thing, bool isFocused = false)
    {
        if (IsOverlappingExtent(thing))
        {
            MoveOut(thing, Choose(thing, blockMode), isFocused);
        }
    }

    /// <summary>Moves it to the nearer side that has room, also from before the extent: there it would hide who is in it.</summary>
    public void MoveBeside(DraggableObject thing)
    {
        if (owner.GetAreaParent() is { } area)
        {
            var place = new[] { BlockMode.ToLeft, BlockMode.ToRight }
                .Select(side => PastSitters(area, thing, side))
                .MinBy(place => (area.PlaceInside(thing, place).X != place.X, MathF.Abs(place.X - thing.Position.X)));
            MoveTo(place, thing, BlockMode.Horizontal, isFocused: false);
        }
    }

    private void MoveOut(DraggableObject thing, BlockMode mode, bool isFocused) => MoveTo(Beside(thing, mode), thing, mode, isFocused);

    private void MoveTo(Vector3 place, DraggableObject thing, BlockMode mode, bool isFocused)
    {
        bool isLoose = thing.DraggableMode == DraggableMode.Normal && (blockLevitateObject || !thing.Levitate);
        bool isItsOwn = owner.Object.IsBelow(thing.Object); // a saddle leaves its horse where it is
        if (!isLoose || isItsOwn || owner.GetAreaParent() is not { } area)
        {
            return;
        }
        var target = area.PlaceInside(thing, place);
        if (mode == BlockMode.ToBottom)
        {
            target.Z = Floor.DepthAt(target.Y - thing.GetBottomExtents(false) - thing.GetLevitateHeight());
        }
        target.Z = MathF.Min(target.Z, owner.Position.Z + ceiling);
        thing.MoveAside(target, continuousBlock ? DraggableMode.Lock : DraggableMode.Fixed, isFocused);
    }

    private BlockMode Choose(DraggableObject thing, BlockMode mode)
    {
        var foot = thing.GetBasePosition();
        var middle = extent.Object.Position;
        return mode switch
        {
            BlockMode.Horizontal => foot.X < middle.X ? BlockMode.ToLeft : BlockMode.ToRight,
            BlockMode.Vertical => foot.Y < middle.Y ? BlockMode.ToBottom : BlockMode.ToTop,
            var fixedSide => fixedSide,
        };
    }

    /// <summary>The nearest place on that side at which the extent ends, wherever the thing is wide.</summary>
    private Vector3 Beside(DraggableObject thing, BlockMode mode)
    {
        var at = thing.Position;
        var (left, right) = FeetOf(thing);
        float height = thing.GetBottomExtents(false);
        float depth = thing.GetSize().Z;
        if (mode is BlockMode.ToBottom or BlockMode.ToTop)
        {
            float end = mode == BlockMode.ToBottom ? -Floor.HalfScreen : Floor.HalfScreen;
            foreach (float x in (ReadOnlySpan<float>)[Inside(left, right, at.X), left.X, right.X])
            {
                if (extent.EntryOf(new(x, end), new(x, -end))?.Y is { } edge)
                {
                    at.Y = mode == BlockMode.ToBottom ? MathF.Min(at.Y, edge + height - depth) : MathF.Max(at.Y, edge + height + Gap);
                }
            }
            return at;
        }
        var bounds = extent.Bounds;
        var (from, to) = mode == BlockMode.ToLeft ? (bounds.Min.X - 1, bounds.Max.X + 1) : (bounds.Max.X + 1, bounds.Min.X - 1);
        float feet = MathF.Max(left.Y, bounds.Min.Y + 1); // of who stands before it, too
        foreach (float y in (ReadOnlySpan<float>)[feet, feet + depth])
        {
            if (extent.EntryOf(new(from, y), new(to, y))?.X is { } edge)
            {
                at.X = mode == BlockMode.ToLeft
                    ? MathF.Min(at.X, edge - thing.GetRightExtents(false) - Gap)
                    : MathF.Max(at.X, edge + thing.GetLeftExtents(false) + Gap);
            }
        }
        return at;
    }

    /// <summary>The nearest place on that side at which it stands before nobody who sits.</summary>
    private Vector3 PastSitters(Area area, DraggableObject thing, BlockMode side)
    {
        var at = Beside(thing, side);
        while (area.OpenSpots.OfType<SitSpot>().FirstOrDefault(seat => seat.IsTaken && seat.extentCollider.Bounds.Meets(thing.BoxAt(at))) is { } seat)
        {
            var taken = seat.extentCollider.Bounds;
            at.X = side == BlockMode.ToLeft ? taken.Min.X - thing.GetRightExtents(false) - Gap : taken.Max.X + thing.GetLeftExtents(false) + Gap;
        }
        return at;
    }

    /// <summary>Where it stands in the extent: with its middle, or with the side that reaches in.</summary>
    private float Inside(Vector2 left, Vector2 right, float x)
    {
        if (extent.Contains(new(x, left.Y)))
        {
            return x;
        }
        var entry = extent.Object.Position.X > x ? extent.EntryOf(left, right) : extent.EntryOf(right, left);
        return entry?.X ?? x;
    }

    private static (Vector2 Left, Vector2 Right) FeetOf(DraggableObject thing)
    {
        var foot = thing.GetBasePosition().AsVector2();
        return (foot - new Vector2(thing.GetLeftExtents(false), 0), foot + new Vector2(thing.GetRightExtents(false), 0));
    }
}
