using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Keeps objects reachable: one that is completely hidden behind a character or another object moves in front of it.
public abstract partial class DraggableObject
{
    /// <summary>How often an object comes out after a touch. In a crowd, objects could otherwise push each other around forever.</summary>
    private const int MaxMoves = 5;

    /// <summary>Matches what stands in the area. Thought bubbles, the interface and objects that are moving back inside are nearer.</summary>
    private static readonly ColliderFilter Standing = new(-1, -150, 150);

    /// <summary>When the object, or one that it has come out from behind, last appeared or was touched.</summary>
    private double lastDisturbed;

    /// <summary>How often it has moved in front of others since then.</summary>
    private int moveCount;

    /// <summary>Where it and the covering object were at the last check, if it was covered.</summary>
    private (Vector3, Vector3?)? coveredAt;

    private bool IsLooseOnFloor =>
        this is { DraggableMode: DraggableMode.Normal, IsTouching: false, IsNoGravity: true, Object.IsActive: true };

    /// <summary>Brings the object out if it has been covered since the last check.</summary>
    internal void ComeOut()
    {
        var cover = IsLooseOnFloor ? FindCover() : null;
        var coveringObject = CarrierOf(cover);
        (Vector3, Vector3?)? places = cover is null ? null : (Position, coveringObject?.LocalPosition);
        bool isNew = coveredAt != places; // one of them may only be passing by
        coveredAt = places;
        if (cover is null || isNew)
        {
            return;
        }
        if (coveringObject?.lastDisturbed > lastDisturbed)
        {
            Disturb(coveringObject.lastDisturbed);
        }
        if (moveCount++ < MaxMoves)
        {
            MoveInFrontOf(cover);
        }
    }

    private void Disturb(double time) => (lastDisturbed, moveCount) = (time, 0);

    /// <summary>
    /// Moves the object in front of what covers it. If it would then hide that, or if there is no floor left in front, it also moves to
    /// the side.
    /// </summary>
    private void MoveInFrontOf(SceneObject cover)
    {
        if (GetAreaParent() is not { } area)
        {
            return;
        }
        float foot = Floor.HeightAt(cover.Position.Z) - GetSize().Z;
        var target = new Vector3(Position.X, foot + GetBottomExtents(false), 0);
        var coveringObject = cover.GetInParents<DraggableObject>();
        bool movesAside = coveringObject is not null && (foot < Floor.BottomLine || GetSize().X > coveringObject.GetSize().X / 2);
        if (movesAside)
        {
            target.X += OffsetBeside(coveringObject!, this);
            if (area.PositionInside(this, target).X != target.X || GuestSpot.FindTaken(Stage, BoxAt(target)) is not null)
            {
                target.X = 2 * coveringObject!.Position.X - target.X; // the other side
            }
        }
        target = area.PositionInside(this, target);
        target.Z = Floor.DepthAt(target.Y - GetBottomExtents(false));
        MoveAside(target, DraggableMode.Lock, isFocused: false, fromBehind: movesAside);
        if (!movesAside && this is Item)
        {
            GrowIn(); // softens its sudden appearance in front; of a character, the head may have been in view
        }
    }

    /// <summary>The foremost of all that cover the object; null if a finger can still reach it, or holds something over it.</summary>
    private SceneObject? FindCover()
    {
        SceneObject? foremost = null;
        var box = BoxAt(Position);
        for (int i = 0; i < Box.SampleCount; i++)
        {
            if (TouchFinder.FrontMost(Stage, box.Sample(i), Standing)?.Object is not { } front)
            {
                continue;
            }
            if (front.IsBelow(Object) || CarrierOf(front) is { IsTouching: true })
            {
                return null;
            }
            if (foremost is null || front.Position.Z < foremost.Position.Z)
            {
                foremost = front;
            }
        }
        return foremost;
    }

    private static DraggableObject? CarrierOf(SceneObject? part) => part?.GetInParents<DraggableObject>()?.GetDragObjectParent();
}
