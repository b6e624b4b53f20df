using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Shows part of a long row, which a finger scrolls sideways. The row glides on when the finger lifts. The object's position is the
/// left edge of the visible part.
/// </summary>
public sealed class ScrollArea : Component
{
    /// <summary>How far a finger may move and still tap an item in the row.</summary>
    private const float TapRange = 12;

    /// <summary>The decay rate of the glide's speed, per second.</summary>
    private const float GlideDecay = 2.5f;
    private const float MinGlideSpeed = 10;

    /// <summary>How far the clip area extends up and down, so that an item lifted out of the row isn't cut off.</summary>
    private const float ClipReach = 10_000;

    private float value;
    private Finger? finger;
    private float pressedAt;
    private float pressedValue;
    private float glideSpeed;

    /// <summary>The parent of the row's items.</summary>
    [Required] public SceneObject content = null!;
    public float height = 100;

    /// <summary>Whether items outside of the visible part are hidden and can't be touched.</summary>
    public bool clipsContent = true;
    [OwnPart] public SortingGroup group = null!;

    /// <summary>Raised with the new <see cref="Value"/> when a finger, a glide or code has set it.</summary>
    public Event<float> Scrolled { get; } = new();

    public float ContentLength
    {
        get;
        set
        {
            field = value;
            Place();
        }
    }

    public float VisibleLength
    {
        get;
        set
        {
            field = value;
            Place();
        }
    } = 100;

    /// <summary>The scroll position: 0 shows the start of the row, 1 its end.</summary>
    public float Value
    {
        get => value;
        set
        {
            SetSilently(value);
            Scrolled.Raise(this.value);
        }
    }

    /// <summary>How much longer the row is than the visible part.</summary>
    private float HiddenLength => MathF.Max(ContentLength - VisibleLength, 0);

    public void SetSilently(float value)
    {
        this.value = Math.Clamp(value, 0, 1);
        Place();
    }

    /// <summary>Stops scrolling, for instance because the finger has taken an item out of the row.</summary>
    public void Release() => (finger, glideSpeed) = (null, 0);

    protected internal override void OnEnable() => Place();

    protected internal override void OnDisable() => finger = null;

    // Runs in the physics step, because fingers lift right after it and HasScrolled must be set by then.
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
        float moved = ToLocal(finger).X - pressedAt;
        finger.HasScrolled |= MathF.Abs(moved) > TapRange;
        if (finger.HasScrolled && HiddenLength > 0)
        {
            Value = pressedValue - moved / HiddenLength;
            glideSpeed = finger.Movement.X / FrameClock.FrameTime;
        }
    }

    private Finger? FindFinger()
    {
        foreach (var candidate in Stage.Fingers.Present)
        {
            var at = ToLocal(candidate);
            bool isInside = at.X >= 0 && at.X <= VisibleLength && MathF.Abs(at.Y) <= height / 2;
            if (candidate.Phase == FingerPhase.Began && isInside && !IsCovered(candidate.ItemAtPress))
            {
                pressedAt = at.X;
                pressedValue = value;
                glideSpeed = 0;
                return candidate;
            }
        }
        return null;
    }

    /// <summary>Whether the finger pressed something in front of the row, such as a dialog or a button.</summary>
    private bool IsCovered(TouchItem? met) =>
        met is not null && !met.Object.IsBelow(content) && DrawingOrder.IsInFront(met.Object, content);

    private void Glide()
    {
        if (glideSpeed == 0)
        {
            return;
        }
        glideSpeed *= 1 - GlideDecay * FrameClock.StepTime;
        if (MathF.Abs(glideSpeed) < MinGlideSpeed || HiddenLength == 0)
        {
            glideSpeed = 0;
            return;
        }
        Value = value - glideSpeed * FrameClock.StepTime / HiddenLength;
    }

    private Vector2 ToLocal(Finger finger) => Object.ToLocalPoint(finger.WorldPosition);

    private void Place()
    {
        content?.LocalPosition = content.LocalPosition with { X = -value * HiddenLength };
        if (clipsContent)
        {
            group?.clip = new(new(0, -ClipReach), new(VisibleLength, ClipReach));
        }
    }
}
