using Marigold.Engine;

namespace Marigold.Game;

// The child drags the world sideways; a quick release lets it glide on for a moment. Only the camera moves, and never out of the area.
public sealed partial class PlayScreen
{
    private const float GlideTime = 0.75f;

    /// <summary>A finger that goes less far in a frame stops the world dead.</summary>
    private const float SlowestGlide = 25;

    private Finger? scrolling;

    /// <summary>It lay still when another finger began to pull, and may go on after that.</summary>
    private Finger? waiting;
    private float startX;
    private float lastMovement;
    private float glide;
    private double glideStart;
    private bool isLockScreen;

    private static Camera? ScreenCamera => GameManager.GetMainCamera();
    private float CameraX => ScreenCamera?.Position.X ?? 0;
    private float ScreenWidth => Camera.ViewSize.X;
    private float AreaLength => World.CurrentArea?.AreaLength ?? ScreenWidth;

    /// <summary>The only way by which the camera moves over an area.</summary>
    public void MoveCameraTo(float x)
    {
        if (isLockScreen || ScreenCamera is null)
        {
            return;
        }
        float half = ScreenWidth / 2;
        float target = AreaLength <= ScreenWidth ? AreaLength / 2 : Math.Clamp(x, half, AreaLength - half);
        ScreenCamera.Position = ScreenCamera.Position with { X = target };
        GameManager.TriggerEvent(GameEvent.UpdateScreenPosition);
    }

    /// <summary>Shows a place of the area: 0 is its left edge, 1 its right.</summary>
    public void ScrollToSection(float section) => MoveCameraTo(Math.Clamp(section, 0, 1) * AreaLength);

    public float GetScreenSection() => Math.Clamp(CameraX / AreaLength, 0, 1);

    /// <summary>Scrolls the way from one end to the other: 0 is as far left as it goes.</summary>
    public void SetScrollPosition(float position) =>
        MoveCameraTo(ScreenWidth / 2 + Math.Clamp(position, 0, 1) * (AreaLength - ScreenWidth));

    public float GetScrollPosition() =>
        AreaLength <= ScreenWidth ? 0 : Math.Clamp((CameraX - ScreenWidth / 2) / (AreaLength - ScreenWidth), 0, 1);

    /// <summary>Takes the child to what a machine does. Who has gone to another area meanwhile stays there.</summary>
    public Tween Lead(AreaObject machine, float from, float to, float time, Action<float> scroll) =>
        machine.Stage.Tweens.Value(from, to, time, machine.DelayedCall, at =>
        {
            if (machine.GetAreaParent() == World.CurrentArea)
            {
                ResetTouch();
                scroll(at);
            }
        });

    public void LockScreen() => isLockScreen = true;

    public void UnlockScreen() => isLockScreen = false;

    /// <summary>Lets go of the world, and ends its gliding.</summary>
    public void ResetTouch()
    {
        scrolling = null;
        waiting = null;
        glide = 0;
    }

    /// <summary>This finger pulls the world from now on, wherever it came down.</summary>
    public void Grab(Finger finger)
    {
        // A quick finger has gone some way already in the frame in which it came down.
        scrolling = finger;
        startX = finger.WorldPosition.X - finger.Movement.X;
        lastMovement = 0;
        glide = 0;
    }

    /// <summary>Every frame: follows the finger on the ground, or glides.</summary>
    public void TouchScroll()
    {
        if (UiMode != UiMode.Normal || ScreenCamera is null)
        {
            return;
        }
        var fingers = ScreenCamera.Stage.Fingers;
        if (scrolling is null && glide != 0)
        {
            Glide(ScreenCamera.Stage.Clock);
        }

        // While fingers are on the screen the mouse counts for nothing: some systems move it along with them.
        bool isTouched = fingers.IsTouched;
        if (isTouched && scrolling is { IsMouse: true })
        {
            scrolling = null;
        }
        for (int i = 0; i < fingers.Present.Count; i++)
        {
            var finger = fingers.Present[i];
            if (!isTouched || !finger.IsMouse)
            {
                Follow(finger);
            }
        }
    }

    private void Follow(Finger finger)
    {
        bool canGrab = scrolling is null
            ? finger.Phase == FingerPhase.Began || (finger == waiting && !finger.IsResting)
            : scrolling.IsResting && !finger.IsResting;

        // A flick can be over in the frame in which it begins.
        if (canGrab && finger.IsOnGround && (finger.IsDown || finger.Phase == FingerPhase.Began))
        {
            waiting = scrolling ?? waiting;
            Grab(finger);
        }
        if (finger != scrolling)
        {
            return;
        }
        if (finger.Phase == FingerPhase.Resting)
        {
            // Another finger may carry a thing through the area meanwhile: the world is held where it is now.
            startX = finger.WorldPosition.X;
            lastMovement = 0;
            return;
        }

        // The point that was touched first stays under the finger.
        MoveCameraTo(CameraX + startX - finger.WorldPosition.X);
        if (!finger.IsDown)
        {
            LetGo(finger);
        }
        lastMovement = finger.Movement.X;
    }

    private void LetGo(Finger finger)
    {
        scrolling = null;

        // Many a screen tells the end of a flick only after the finger has left, as a frame without movement.
        float movement = MathF.Abs(finger.Movement.X) > MathF.Abs(lastMovement) ? finger.Movement.X : lastMovement;
        bool isFast = !finger.IsMouse && !finger.IsCancelled && MathF.Abs(movement) >= SlowestGlide;
        glide = isFast ? MathF.Truncate(movement / FrameClock.FrameTime) * 0.5f : 0;
        glideStart = ScreenCamera!.Stage.Clock.Now;
    }

    private void Glide(FrameClock clock)
    {
        float share = (float)(clock.Now - glideStart) / GlideTime;
        MoveCameraTo(CameraX - float.Lerp(glide, 0, Math.Min(share, 1)) * FrameClock.FrameTime);
        if (share >= 1)
        {
            glide = 0;
        }
    }
}
