using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// A finger takes her out: in the box she only goes up and down with it, so that the row can be scrolled by her. High enough she is in the
// finger's hand, and in the room.
public partial class DockPanel_Box
{
    private const float LiftToTakeOut = 50;

    private void OnHeldTouchStart(DraggableObject thing)
    {
        if (BoxMode == BoxMode.Normal && thing.UiItem.Finger is { } finger)
        {
            collectPointSortingGroup.layer = SortingLayer.Focus;
            Stage.Tweens.Kill(thing.Object.Id);
            StartRoutine(TrackDragOut((LivelyObject)thing, finger));
        }
    }

    private void OnHeldTouchEnd(DraggableObject thing)
    {
        DisableFocusSortingLayer();
        thing.uiDragItem.isUpright = false;
        OrganizeCollected(playAnimate: true);
    }

    private void DisableFocusSortingLayer() => collectPointSortingGroup.layer = SortingLayer.Default;

    private IEnumerator<Wait> TrackDragOut(LivelyObject thing, Finger finger)
    {
        var grip = thing.Position.AsVector2() - finger.WorldPosition;
        thing.Object.SetParent(collectPoint);
        thing.uiDragItem.Release();
        while (Collected == thing && thing.IsTouching && !thing.IsDragging)
        {
            thing.LocalPosition = Vector3.Zero;
            yield return Wait.Step;
        }
        if (Collected != thing || !thing.IsTouching)
        {
            yield break;
        }
        thing.uiDragItem.isUpright = true;
        TakeInHand(thing, finger, new(thing.Position.X, finger.WorldPosition.Y + grip.Y));
        while (Collected == thing && thing.IsTouching)
        {
            thing.LocalPosition = new(0, thing.LocalPosition.Y, 0);
            if (thing.Position.Y > collectPoint.Position.Y + LiftToTakeOut)
            {
                thing.uiDragItem.isUpright = false;
                TakeInHand(thing, finger, finger.WorldPosition + grip);
                row.LetGoOfFinger();
                dockPanel.Remove(thing, playAnimate: true);
                yield break;
            }
            yield return Wait.Step;
        }
    }

    private static void TakeInHand(LivelyObject thing, Finger finger, Vector2 at)
    {
        thing.Position = new(at, thing.Position.Z);
        thing.uiDragItem.Press(finger);
    }
}
