using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// A finger takes her out: in the box she only goes up and down with it, so that the row can be scrolled by her. Lifted high enough, or when
// the finger leaves the dock, she is in its hand, and in the room.
public partial class DockPanel_Box
{
    private const float LiftToTakeOut = 50;

    /// <summary>Who scrolls a row moves in an arc: only so much of the way counts that goes up more steeply than this.</summary>
    private const float Arc = 1 / 3f;

    /// <summary>The share of the way to the finger that she goes in a physics step.</summary>
    private const float Follow = 0.5f;

    private void TakeBeside()
    {
        if (BoxMode == BoxMode.Normal && Collected is { } thing && nicheUiItem.Finger is { } finger)
        {
            thing.UiItem.TakeOver(finger);
        }
    }

    private void OnHeldTouchStart(DraggableObject thing)
    {
        if (BoxMode == BoxMode.Normal && thing.UiItem.Finger is { } finger)
        {
            collectPointSortingGroup.layer = SortingLayer.Focus;
            Stage.Tweens.Kill(thing.Object.Id);
            StartRoutine(TrackDragOut(thing, finger));
        }
    }

    private void OnHeldTouchEnd(DraggableObject thing)
    {
        DisableFocusSortingLayer();
        OrganizeCollected(playAnimate: true);
    }

    private void DisableFocusSortingLayer() => collectPointSortingGroup.layer = SortingLayer.Default;

    private IEnumerator<Wait> TrackDragOut(DraggableObject thing, Finger finger)
    {
        bool isOnHer = thing.UiItem.area.Contains(finger.WorldPosition); // taken beside her, she comes to the finger
        var (start, grip) = (finger.Position, isOnHer ? thing.Position.AsVector2() - finger.WorldPosition : default);
        float height = 0;
        thing.Object.SetParent(collectPoint);
        thing.uiDragItem.Release();
        while (Collected == thing && thing.IsTouching)
        {
            if (thing.IsDragging)
            {
                height = float.Lerp(height, RiseOf(finger.Position - start), Follow);
            }
            thing.Position = collectPoint.Position + new Vector3(0, height, 0);
            if (height > LiftToTakeOut || (thing.IsDragging && !dockPanel.IsOver(finger)))
            {
                thing.Position = new(finger.WorldPosition + grip, thing.Position.Z);
                thing.uiDragItem.Press(finger);
                row.LetGoOfFinger();
                dockPanel.Remove(thing, playAnimate: true);
                yield break;
            }
            yield return Wait.Step;
        }
    }

    private static float RiseOf(Vector2 moved) => moved.Y > 0 ? MathF.Max(moved.Y - MathF.Abs(moved.X) * Arc, 0) : moved.Y;
}
