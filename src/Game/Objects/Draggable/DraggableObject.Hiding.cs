using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Keeps objects reachable: one that lands completely behind a character or another object moves in front of it.
public abstract partial class DraggableObject
{
    /// <summary>Limits how many moves in a row one drop can cause, so that a crowd can't push its members around forever.</summary>
    private const int MaxMoves = 5;

    /// <summary>Matches objects that stand in the area, but not carried ones or the interface.</summary>
    private static readonly ColliderFilter Standing = new(-1, -150, 150);

    /// <summary>How many moves in a row, by this object and others, have led to its position. Zero after a touch.</summary>
    private int moveCount;

    /// <summary>Whether the check was due while the area was hidden.</summary>
    private bool hasMissedCheck;

    private bool IsLooseOnFloor =>
        this is { DraggableMode: DraggableMode.Normal, IsTouching: false, IsNoGravity: true, Object.IsActive: true };

    /// <summary>Waits until the object has its final size, then checks whether it is covered or covers others.</summary>
    internal void CheckCoversSoon() => Stage.Tweens.Delay(ChangeTime, TagOf("_look-around"), CheckCovers);

    private void CheckCovers()
    {
        hasMissedCheck = !Object.IsActive;
        if (!IsLooseOnFloor)
        {
            return;
        }
        UpdateZPosition(); // it may only just have returned to the area, and still be in front of everything
        if (FindCover() is { } cover)
        {
            MoveInFrontOf(cover);
            return;
        }
        foreach (var thing in Neighbours.Around(Stage, UiItem.area.Bounds))
        {
            if (thing != this && thing.IsLooseOnFloor && thing.FindCover(part: Object) is not null)
            {
                thing.moveCount = moveCount; // its moves after earlier drops no longer count
                thing.MoveInFrontOf(Object);
            }
        }
    }

    /// <summary>
    /// Moves the object in front of what covers it. If it would then hide that, or if there is no floor left in front, it also moves to
    /// the side.
    /// </summary>
    private void MoveInFrontOf(SceneObject cover)
    {
        if (moveCount++ >= MaxMoves || GetAreaParent() is not { } area)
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
        if (!movesAside)
        {
            GrowIn(); // softens its sudden appearance in front
        }
    }

    /// <summary>The foremost of all that cover the object; null if a finger can still reach it.</summary>
    /// <param name="part">If set, only this object and what it carries count.</param>
    private SceneObject? FindCover(SceneObject? part = null)
    {
        SceneObject? foremost = null;
        var box = BoxAt(Position);
        for (int i = 0; i < Box.SampleCount; i++)
        {
            if (TouchFinder.FrontMost(Stage, box.Sample(i), Standing)?.Object is not { } front)
            {
                continue;
            }
            if (front.IsBelow(Object))
            {
                return null;
            }
            if ((part is null || front.IsBelow(part)) && (foremost is null || front.Position.Z < foremost.Position.Z))
            {
                foremost = front;
            }
        }
        return foremost;
    }
}
