using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// A window on a row of things that is longer than it: the finger moves the row along, and lets it glide. The row begins at the left
/// edge of the window, which is the object's own place.
/// </summary>
public sealed class ScrollArea : Component
{
    /// <summary>So far a finger may stray and still have tapped something in the row.</summary>
    private const float TapRange = 12;

    /// <summary>The share of its speed that a glide loses in a second.</summary>
    private const float GlideLoss = 2.5f;
    private const float SlowestGlide = 10;

    /// <summary>The row moves sideways only: above and below nothing is cut off, such as somebody who is being lifted out of it.</summary>
    private const float FarOut = 10_000;

    private float contentLength;
    private float visibleLength = 100;
    private float value;
    private Finger? finger;
    private float pressedAt;
    private float pressedValue;
    private float glide;

    /// <summary>Carries the row.</summary>
    [Required] public SceneObject content = null!;
    public float height = 100;

    /// <summary>What lies outside of the window is cut off, and feels no finger.</summary>
    public bool cutsOff = true;
    [OwnPart] public SortingGroup group = null!;

    /// <summary>The finger moved the row, or somebody set its place.</summary>
    public Event<float> Scrolled { get; } = new();

    public float ContentLength
    {
        get => contentLength;
        set
        {
            contentLength = value;
            Place();
        }
    }

    public float VisibleLength
    {
        get => visibleLength;
        set
        {
            visibleLength = value;
            Place();
        }
    }

    /// <summary>0 shows the beginning of the row, 1 its end.</summary>
    public float Value
    {
        get => value;
        set
        {
            SetSilently(value);
            Scrolled.Raise(this.value);
        }
    }

    /// <summary>How much of the row is out of the window.</summary>
    private float Hidden => MathF.Max(contentLength - visibleLength, 0);

    public void SetSilently(float value)
    {
        this.value = Math.Clamp(value, 0, 1);
        Place();
    }

    /// <summary>The finger goes on with something that it took out of the row.</summary>
    public void Release() => finger = null;

    protected internal override void OnEnable() => Place();

    protected internal override void OnDisable() => finger = null;

    // In the step, since fingers lift after it: by then it must be known whether one has scrolled.
    protected internal override void OnStep()
    {
        if (finger is { IsDown: false })
        {
            finger = null;
        }
        if (finger is null or { IsResting: true } && FindFinger() is { } next)
        {
            finger = next;
            return;
        }
        if (finger is null)
        {
            Glide();
            return;
        }
        float moved = InWindow(finger).X - pressedAt;
        finger.HasScrolled |= MathF.Abs(moved) > TapRange;
        if (finger.HasScrolled && Hidden > 0)
        {
            Value = pressedValue - moved / Hidden;
            glide = finger.Movement.X / FrameClock.FrameTime;
        }
    }

    private Finger? FindFinger()
    {
        foreach (var candidate in Stage.Fingers.Present)
        {
            var at = InWindow(candidate);
            bool isInside = at.X >= 0 && at.X <= visibleLength && MathF.Abs(at.Y) <= height / 2;
            if (candidate.Phase == FingerPhase.Began && isInside && !IsCovered(candidate.Met))
            {
                pressedAt = at.X;
                pressedValue = value;
                glide = 0;
                return candidate;
            }
        }
        return null;
    }

    /// <summary>What the finger met lies over the row: a dialog, a button.</summary>
    private bool IsCovered(TouchItem? met) =>
        met is not null && !met.Object.IsBelow(content) && DrawingOrder.IsInFront(met.Object, content);

    private void Glide()
    {
        if (glide == 0)
        {
            return;
        }
        glide *= 1 - GlideLoss * FrameClock.StepTime;
        if (MathF.Abs(glide) < SlowestGlide || Hidden == 0)
        {
            glide = 0;
            return;
        }
        Value = value - glide * FrameClock.StepTime / Hidden;
    }

    private Vector2 InWindow(Finger finger) => Object.ToLocalPoint(finger.WorldPosition);

    private void Place()
    {
        if (content is not null)
        {
            content.LocalPosition = content.LocalPosition with { X = -value * Hidden };
        }
        if (group is not null && cutsOff)
        {
            group.clip = new(new(0, -FarOut), new(visibleLength, FarOut));
        }
    }
}
