using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps the space of a piece of furniture free of loose objects, by moving them aside to where they can be reached.</summary>
public sealed class PushOut
{
    /// <summary>The gap between the extent and an object put next to or above it. Below it, the object's own depth is used.</summary>
    private const float Gap = 10;

    /// <summary>Whether objects that get here without a finger are moved aside, too.</summary>
    public bool autoBlockOnTrigger = true;
    public BlockMode blockMode;
    public bool blockLevitateObject;

    /// <summary>Whether an object can't be touched while it is moved aside. Otherwise it can be tapped.</summary>
    public bool continuousBlock = true;

    private AreaObject owner = null!;
    private Collider extent = null!;
    private float maxDepth;

    /// <param name="extent">The space that is kept free. The collider is switched off, as it is only queried.</param>
    /// <param name="maxDepth">The farthest depth at which objects are put down, relative to the owner.</param>
    public void Begin(AreaObject owner, Collider extent, float maxDepth)
    {
        (this.owner, this.extent, this.maxDepth) = (owner, extent, maxDepth);
        extent.Enabled = false;
    }

    /// <summary>Handles an object that got here without a finger.</summary>
    public void OnEnteredWithoutFinger(DraggableObject entered)
    {
        if (autoBlockOnTrigger)
        {
            BlockObject(entered);
        }
    }

    /// <summary>Whether the line along the object's feet crosses the extent.</summary>
    public bool IsOverlappingExtent(DraggableObject thing)
    {
        var (left, right) = FeetOf(thing);
        return extent.EntryOf(left, right) is not null;
    }

    /// <summary>Moves an object out of the extent.</summary>
    /// <param name="isFocused">Whether it is drawn in front of everything else on the way.</param>
    public void BlockObject(DraggableObject thing, bool isFocused = false)
    {
        if (IsOverlappingExtent(thing))
        {
            var side = SideFor(thing);
            MoveTo(thing, PositionBeside(thing, side), side, isFocused);
        }
    }

    /// <summary>Moves an object to the nearer side with room, even from in front of the extent, where it would hide the occupant.</summary>
    public void MoveBeside(DraggableObject thing, DraggableObject occupant)
    {
        if (owner.GetAreaParent() is { } area)
        {
            thing.StopMovingAside(); // a place for items on the same furniture may have refused it first
            var position = new[] { BlockMode.ToLeft, BlockMode.ToRight }
                .Select(side => PositionPastTakenSeats(area, thing, occupant, side))
                .MinBy(position => (area.PositionInside(thing, position).X != position.X, MathF.Abs(position.X - thing.Position.X)));
            MoveTo(thing, position, BlockMode.Horizontal, isFocused: false);
        }
    }

    private void MoveTo(DraggableObject thing, Vector3 position, BlockMode side, bool isFocused)
    {
        bool isLoose = thing.DraggableMode == DraggableMode.Normal && (blockLevitateObject || !thing.Levitate);
        bool isOwnCarrier = owner.Object.IsBelow(thing.Object); // a saddle doesn't push its own horse away
        if (!isLoose || isOwnCarrier || owner.GetAreaParent() is not { } area)
        {
            return;
        }
        var target = area.PositionInside(thing, position);
        if (side == BlockMode.ToBottom)
        {
            target.Z = Floor.DepthAt(target.Y - thing.GetBottomExtents(false) - thing.GetLevitateHeight());
        }
        target.Z = MathF.Min(target.Z, owner.Position.Z + maxDepth);
        thing.MoveAside(target, continuousBlock ? DraggableMode.Lock : DraggableMode.Fixed, isFocused);
    }

    private BlockMode SideFor(DraggableObject thing)
    {
        var foot = thing.GetBasePosition();
        var middle = extent.Object.Position;
        return blockMode switch
        {
            BlockMode.Horizontal => foot.X < middle.X ? BlockMode.ToLeft : BlockMode.ToRight,
            BlockMode.Vertical => foot.Y < middle.Y ? BlockMode.ToBottom : BlockMode.ToTop,
            var fixedSide => fixedSide,
        };
    }

    /// <summary>The nearest position on that side at which the object is clear of the extent over its whole width.</summary>
    private Vector3 PositionBeside(DraggableObject thing, BlockMode side)
    {
        var at = thing.Position;
        var (left, right) = FeetOf(thing);
        float height = thing.GetBottomExtents(false);
        float depth = thing.GetSize().Z;
        if (side is BlockMode.ToBottom or BlockMode.ToTop)
        {
            float end = side == BlockMode.ToBottom ? -Floor.HalfScreen : Floor.HalfScreen;
            foreach (float x in (ReadOnlySpan<float>)[XInExtent(left, right, at.X), left.X, right.X])
            {
                if (extent.EntryOf(new(x, end), new(x, -end))?.Y is { } edge)
                {
                    at.Y = side == BlockMode.ToBottom ? MathF.Min(at.Y, edge + height - depth) : MathF.Max(at.Y, edge + height + Gap);
                }
            }
            return at;
        }
        var bounds = extent.Bounds;
        var (from, to) = side == BlockMode.ToLeft ? (bounds.Min.X - 1, bounds.Max.X + 1) : (bounds.Max.X + 1, bounds.Min.X - 1);
        float feet = MathF.Max(left.Y, bounds.Min.Y + 1); // the object may stand in front of the extent
        foreach (float y in (ReadOnlySpan<float>)[feet, feet + depth])
        {
            if (extent.EntryOf(new(from, y), new(to, y))?.X is { } edge)
            {
                at.X = side == BlockMode.ToLeft
                    ? MathF.Min(at.X, edge - thing.GetRightExtents(false) - Gap)
                    : MathF.Max(at.X, edge + thing.GetLeftExtents(false) + Gap);
            }
        }
        return at;
    }

    /// <summary>The nearest position on that side at which the object covers neither the occupant nor any other taken seat.</summary>
    private Vector3 PositionPastTakenSeats(Area area, DraggableObject thing, DraggableObject occupant, BlockMode side)
    {
        var at = PositionBeside(thing, side);
        at.X = XPast(occupant.BoxAt(occupant.Position)); // a rider is wider than the extent of a saddle
        while (GuestSpot.FindTaken(area.Stage, thing.BoxAt(at)) is { extentCollider.Bounds: var seat })
        {
            at.X = XPast(seat);
        }
        return at;

        float XPast(Box box) => side == BlockMode.ToLeft
            ? MathF.Min(at.X, box.Min.X - thing.GetRightExtents(false) - Gap)
            : MathF.Max(at.X, box.Max.X + thing.GetLeftExtents(false) + Gap);
    }

    /// <summary>The x at which the object stands in the extent: its centre, or else the side that reaches in.</summary>
    private float XInExtent(Vector2 left, Vector2 right, float x)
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
