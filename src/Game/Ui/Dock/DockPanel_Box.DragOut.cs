using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Drags an object out of its box. It only follows the finger up and down until it is lifted out, as the finger may be scrolling.
public partial class DockPanel_Box
{
    private const float LiftToTakeOut = 50;

    /// <summary>The fraction of the remaining distance that the object moves towards the finger in each physics step.</summary>
    private const float FollowFraction = 0.5f;

    private void TakeFromNiche()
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
        bool isDirectHit = thing.UiItem.area.Contains(finger.WorldPosition); // otherwise the object moves to the finger
        var (startY, grip) = (finger.Position.Y, isDirectHit ? thing.Position.AsVector2() - finger.WorldPosition : default);
        float height = 0;
        thing.Object.SetParent(collectPoint);
        thing.uiDragItem.Release();
        while (Collected == thing && thing.IsTouching)
        {
            if (thing.IsDragging)
            {
                height = float.Lerp(height, finger.Position.Y - startY, FollowFraction);
            }
            thing.Position = collectPoint.Position + new Vector3(0, height, 0);
            if (height > LiftToTakeOut || (thing.IsDragging && !dockPanel.IsOver(finger)))
            {
                thing.Position = new(finger.WorldPosition + grip, thing.Position.Z);
                thing.uiDragItem.Press(finger);
                row.StopScrolling();
                dockPanel.Remove(thing, playAnimate: true);
                yield break;
            }
            yield return Wait.Step;
        }
    }
}
