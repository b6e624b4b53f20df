using Marigold.Engine;

namespace Marigold.Game;

// Scrolls the area with a finger, and lets it glide on after a quick release. Only the camera moves, and it never leaves the area.
public sealed partial class PlayScreen
{
    private const float GlideTime = 0.75f;

    /// <summary>Units that a finger has to move in its last frame for the area to glide on.</summary>
    private const float MinGlideMovement = 25;

    private Finger? scrollingFinger;
    private float startX;
    private float lastMovement;
    private float glideSpeed;
    private double glideStart;
    private bool isLockScreen;

    private static Camera? ScreenCamera => GameManager.GetMainCamera();
    private float CameraX => ScreenCamera?.Position.X ?? 0;
    private float ScreenWidth => Camera.ViewSize.X;
    private float AreaLength => World.CurrentArea?.AreaLength ?? ScreenWidth;

    /// <summary>Moves the camera as far as the area allows. Everything that scrolls calls this method.</summary>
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

    /// <summary>Scrolls to a place in the area: 0 is the left edge, 1 the right.</summary>
    public void ScrollToSection(float section) => MoveCameraTo(Math.Clamp(section, 0, 1) * AreaLength);

    public float GetScreenSection() => Math.Clamp(CameraX / AreaLength, 0, 1);

    /// <summary>Scrolls to a position in the scroll range: 0 is the left end, 1 the right.</summary>
    public void SetScrollPosition(float position) =>
        MoveCameraTo(ScreenWidth / 2 + Math.Clamp(position, 0, 1) * (AreaLength - ScreenWidth));

    public float GetScrollPosition() =>
        AreaLength <= ScreenWidth ? 0 : Math.Clamp((CameraX - ScreenWidth / 2) / (AreaLength - ScreenWidth), 0, 1);

    /// <summary>Scrolls to show what a machine does. Has no effect once the player has left the machine's area.</summary>
    public Tween ScrollAlong(AreaObject machine, float from, float to, float time, Action<float> scroll) =>
        machine.Stage.Tweens.Value(from, to, time, machine.DelayedCall, at =>
        {
            if (machine.GetAreaParent() == World.CurrentArea)
            {
                ResetTouch();
                scroll(at);
            }
        }).With(Ease.Linear);

    public void LockScreen() => isLockScreen = true;

    public void UnlockScreen() => isLockScreen = false;

    /// <summary>Stops scrolling and gliding.</summary>
    public void ResetTouch()
    {
        scrollingFinger = null;
        glideSpeed = 0;
    }

    /// <summary>Makes this finger scroll the area, wherever it touched the screen.</summary>
    public void Grab(Finger finger)
    {
        // A quick finger has already moved in the frame in which it touched the screen.
        scrollingFinger = finger;
        startX = finger.WorldPosition.X - finger.Movement.X;
        lastMovement = 0;
        glideSpeed = 0;
    }

    /// <summary>Called every frame. Follows a finger that touched empty ground, or glides on.</summary>
    public void TouchScroll()
    {
        if (UiMode != UiMode.Normal || ScreenCamera is null)
        {
            return;
        }
        var fingers = ScreenCamera.Stage.Fingers;
        if (scrollingFinger is null && glideSpeed != 0)
        {
            Glide(ScreenCamera.Stage.Clock);
        }

        // Ignores the mouse while fingers touch the screen, because some systems move the mouse along with them.
        bool isTouched = fingers.IsTouched;
        if (isTouched && scrollingFinger is { IsMouse: true })
        {
            scrollingFinger = null;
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
        // A hand that rests on the screen doesn't keep other fingers from scrolling.
        if (scrollingFinger is null or { IsResting: true } && finger is { Phase: FingerPhase.Began, IsOnGround: true })
        {
            Grab(finger);
        }
        if (finger != scrollingFinger)
        {
            return;
        }
        if (finger.Phase == FingerPhase.Resting || finger is { IsDown: true, IsResting: true })
        {
            // The area may have scrolled for another reason, such as an item dragged to the edge of the screen.
            startX = finger.WorldPosition.X;
            lastMovement = 0;
            return;
        }

        // Keeps the point that was touched first under the finger.
        MoveCameraTo(CameraX + startX - finger.WorldPosition.X);
        if (!finger.IsDown)
        {
            LetGo(finger);
        }
        lastMovement = finger.Movement.X;
    }

    private void LetGo(Finger finger)
    {
        scrollingFinger = null;

        // Many touchscreens report the end of a flick a frame late and without movement. Then the previous frame counts.
        float movement = MathF.Abs(finger.Movement.X) > MathF.Abs(lastMovement) ? finger.Movement.X : lastMovement;
        bool isFast = !finger.IsMouse && !finger.IsCancelled && MathF.Abs(movement) >= MinGlideMovement;
        glideSpeed = isFast ? MathF.Truncate(movement / FrameClock.FrameTime) * 0.5f : 0;
        glideStart = ScreenCamera!.Stage.Clock.Now;
    }

    private void Glide(FrameClock clock)
    {
        float progress = (float)(clock.Now - glideStart) / GlideTime;
        MoveCameraTo(CameraX - float.Lerp(glideSpeed, 0, Math.Min(progress, 1)) * FrameClock.FrameTime);
        if (progress >= 1)
        {
            glideSpeed = 0;
        }
    }
}
