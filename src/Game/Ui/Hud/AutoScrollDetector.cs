using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// A strip at an edge of the screen. Whoever holds something over it is carried on through the area, faster and faster.
/// </summary>
public sealed class AutoScrollDetector : UiObject
{
    public enum ScrollMode
    {
        Left,
        Right,
    }

    /// <summary>In units a physics step.</summary>
    private const float TopSpeed = 10;
    private const float Acceleration = 0.1f;

    [Required] public Detector detector = null!;
    public ScrollMode scrollMode;

    private DraggableObject? watchedObject;

    protected override void OnObjectAwake()
    {
        WhileEnabled(detector.OnDetectorTriggerEnter, Watch);
        WhileEnabled(detector.OnDetectorTriggerExit, LoseSight);
    }

    protected override void OnObjectDisable() => Forget();

    private void Watch(Collider met)
    {
        if (watchedObject is null && met.Object.Get<DraggableObject>() is { IsTouching: true, IsDragging: true } dragged)
        {
            watchedObject = dragged;
            dragged.objectEvents.OnTouchEnd.Add(LetGo);
            StartRoutine(Scroll());
        }
    }

    private void LoseSight(Collider left)
    {
        if (watchedObject is { IsTouching: true } && left.Object == watchedObject.Object)
        {
            Forget();
        }
    }

    private void LetGo(DraggableObject released) => Forget();

    private void Forget()
    {
        watchedObject?.objectEvents.OnTouchEnd.Remove(LetGo);
        watchedObject = null;
        StopRoutines();
    }

    private IEnumerator<Wait> Scroll()
    {
        // Who is still in the dock scrolls her row.
        yield return Wait.Until(() => watchedObject!.DraggableMode != DraggableMode.Collect);
        float speed = 0;
        while (GameManager.GetMainCamera() is { } camera)
        {
            speed = MathF.Min(speed + Acceleration, TopSpeed);
            float side = scrollMode == ScrollMode.Right ? 1 : -1;
            bool isBeyond = (watchedObject!.Position.X - Position.X) * side > 0;
            GameManager.GetPlayScreen()!.MoveCameraTo(camera.Position.X + side * speed * (isBeyond ? 2 : 1));
            yield return Wait.Step;
        }
    }
}
