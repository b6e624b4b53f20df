/*
 * Watch picks the first dragged object that enters the detector and starts the Scroll routine,
 * which moves the play screen's camera. Other objects are ignored as long as watchedObject is set.
 * Stop clears it and ends the routine when the object leaves the strip, when its touch ends or
 * when this component is disabled.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A strip at the edge of the screen. While an object is held over it, the view scrolls, faster and faster.</summary>
public sealed class AutoScrollDetector : UiObject
{
    public enum ScrollMode
    {
        Left,
        Right,
    }

    /// <summary>Units per physics step.</summary>
    private const float TopSpeed = 10;
    /// <summary>
    /// Added once per step, so top speed is reached after about 100 steps.
    /// </summary>
    private const float Acceleration = 0.1f;

    [Required] public Detector detector = null!;
    public ScrollMode scrollMode;

    private DraggableObject? watchedObject;

    protected override void OnObjectAwake()
    {
        WhileEnabled(detector.OnDetectorTriggerEnter, Watch);
        WhileEnabled(detector.OnDetectorTriggerExit, StopIfLeft);
    }

    protected override void OnObjectDisable() => Stop();

    private void Watch(Collider collider)
    {
        if (watchedObject is null && collider.Object.Get<DraggableObject>() is { IsDragging: true } dragged)
        {
            watchedObject = dragged;
            dragged.objectEvents.OnTouchEnd.Add(OnReleased);
            StartRoutine(Scroll());
        }
    }

    private void StopIfLeft(Collider collider)
    {
        // Only leaving while touched counts here; the end of the touch goes through OnReleased.
        if (watchedObject is { IsTouching: true } && collider.Object == watchedObject.Object)
        {
            Stop();
        }
    }

    private void OnReleased(DraggableObject released) => Stop();

    private void Stop()
    {
        // Has to come before the field is cleared, or the handler would stay on the object's
        // event.
        watchedObject?.objectEvents.OnTouchEnd.Remove(OnReleased);
        watchedObject = null;
        StopRoutines();
    }

    private IEnumerator<Wait> Scroll()
    {
        // An object that is still in the dock scrolls its row instead.
        yield return Wait.Until(() => watchedObject!.DraggableMode != DraggableMode.Collect);
        float speed = 0;
        while (GameManager.GetMainCamera() is { } camera)
        {
            speed = MathF.Min(speed + Acceleration, TopSpeed);
            float side = scrollMode == ScrollMode.Right ? 1 : -1;
            // Past the strip's own position in the scrolling direction the speed doubles, to at
            // most 20 units per step. Multiplying by side lets one comparison serve both
            // directions.
            bool isBeyond = (watchedObject!.Position.X - Position.X) * side > 0;
            GameManager.GetPlayScreen()!.MoveCameraTo(camera.Position.X + side * speed * (isBeyond ? 2 : 1));
            yield return Wait.Step;
        }
    }
}
