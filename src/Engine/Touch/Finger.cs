using System.Numerics;

namespace Marigold.Engine;

public enum FingerPhase
{
    Began,
    Moved,
    Resting,
    Ended,
    Cancelled,
}

/// <summary>A finger on the screen, or the mouse with its button down, up to and including the frame in which it is lifted.</summary>
public sealed class Finger
{
    /// <summary>A finger that moves no farther than this counts as still.</summary>
    internal const float StillRange = 8;
    private const double RestTime = 0.5;

    /// <summary>How far a finger may slip during a tap.</summary>
    public const float SlipRange = 20;

    private readonly Stage stage;
    private readonly Vector2 start;
    private Vector2 lastPosition;
    private Vector2 restPosition;
    private double restStart;
    private bool isNew = true;
    private bool hasTriedMissedItem;

    internal Finger(Stage stage, long id, Vector2 at)
    {
        this.stage = stage;
        Id = id;
        Position = at;
        start = at;
        lastPosition = at;
        restPosition = at;
        restStart = stage.Clock.Now;
    }

    public long Id { get; }
    public bool IsMouse => Id == PointerEvent.Mouse;

    /// <summary>What it did in this frame. If it was pressed and lifted within one frame, its end is reported in the next.</summary>
    public FingerPhase Phase { get; private set; } = FingerPhase.Began;

    /// <summary>The position in view units, with 0,0 in the centre.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 WorldPosition => stage.ToWorld(Position);

    /// <summary>The movement since the last frame, <see cref="FrameClock.FrameTime"/> ago.</summary>
    public Vector2 Movement => Position - lastPosition;

    /// <summary>Whether it is farther from where it came down than it may slip during a tap.</summary>
    public bool IsAway => Vector2.Distance(Position, start) > SlipRange;

    /// <summary>False as soon as it is lifted.</summary>
    public bool IsDown { get; private set; } = true;
    public bool IsCancelled { get; private set; }

    /// <summary>Whether it has been still for a while, like the heel of a hand. Another finger can then press the same item.</summary>
    public bool IsResting => stage.Clock.Now - restStart > RestTime;

    /// <summary>Whether it has scrolled a row, so that lifting it isn't a click.</summary>
    public bool HasScrolled { get; set; }

    /// <summary>The item that it came down on, even if that was switched off.</summary>
    public TouchItem? ItemAtPress { get; internal init; }

    /// <summary>Whether it came down on no item, and next to none that can be dragged.</summary>
    public bool IsOnGround { get; internal init; }

    /// <summary>The item that it presses now.</summary>
    public TouchItem? Pressed { get; internal set; }

    private FingerPhase EndPhase => IsCancelled ? FingerPhase.Cancelled : FingerPhase.Ended;

    /// <summary>Returns false if the finger was lifted in the last frame and must be removed.</summary>
    internal bool BeginFrame()
    {
        if (Phase is FingerPhase.Ended or FingerPhase.Cancelled)
        {
            return false;
        }
        lastPosition = Position;
        isNew = false;
        Phase = IsDown ? FingerPhase.Resting : EndPhase;
        return true;
    }

    internal void MoveTo(Vector2 at)
    {
        Position = at;
        if (Vector2.Distance(at, restPosition) > StillRange)
        {
            restPosition = at;
            restStart = stage.Clock.Now;
        }
        if (!isNew)
        {
            Phase = FingerPhase.Moved;
        }
    }

    /// <summary>Lets a dragging finger take a small item that it narrowly missed, or one behind an item that only takes taps.</summary>
    internal void TakeMissedItem()
    {
        if (hasTriedMissedItem || !IsAway)
        {
            return;
        }
        hasTriedMissedItem = true;
        if (Pressed is { } under && under == ItemAtPress && under.Object.Get<DragItem>() is null)
        {
            var here = Position;
            Position = start; // takes the item from there, so that it doesn't lag behind the finger
            var at = stage.ToWorld(start);
            var missed = under.letsDragsThrough
                ? TouchFinder.FindDragged(stage, at)
                : TouchFinder.FindSmallNearby(stage, at, under, isDragged: true);
            missed?.TakeOver(this);
            Position = here;
        }
    }

    internal void Lift(Vector2 at, bool cancelled)
    {
        Position = at;
        IsDown = false;
        IsCancelled = cancelled;
        if (!isNew)
        {
            Phase = EndPhase;
        }
    }
}
