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

/// <summary>A finger on the screen, or the mouse with its button down, from its press to the frame after which it is gone.</summary>
public sealed class Finger
{
    /// <summary>A finger that goes no farther hasn't moved.</summary>
    internal const float StillRange = 8;
    private const double RestTime = 0.5;

    /// <summary>After so long a way it wants to carry something, whatever it tapped.</summary>
    private const float DragRange = 20;

    private readonly Stage stage;
    private readonly Vector2 start;
    private Vector2 lastPosition;
    private Vector2 restPosition;
    private double restStart;
    private bool isFresh = true;
    private bool hasReached;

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

    /// <summary>What it did in this frame. A tap within one frame has begun in this one and ends in the next.</summary>
    public FingerPhase Phase { get; private set; } = FingerPhase.Began;

    /// <summary>In units of the view, its middle at 0,0.</summary>
    public Vector2 Position { get; private set; }

    public Vector2 WorldPosition => stage.ToWorld(Position);

    /// <summary>How far it went since the last frame, which took <see cref="FrameClock.FrameTime"/>.</summary>
    public Vector2 Movement => Position - lastPosition;

    /// <summary>False as soon as it was lifted.</summary>
    public bool IsDown { get; private set; } = true;
    public bool IsCancelled { get; private set; }

    /// <summary>It just lies there, like the heel of a hand: what it is on answers the next finger, too.</summary>
    public bool IsResting => stage.Clock.Now - restStart > RestTime;

    /// <summary>It has scrolled a row of things, so that lifting it is no click.</summary>
    public bool HasScrolled { get; set; }

    /// <summary>The item under it when it came down, even one that was switched off.</summary>
    public TouchItem? Met { get; internal init; }

    /// <summary>When it came down nothing lay under it, nor anything beside it that it could drag.</summary>
    public bool IsOnGround { get; internal init; }

    /// <summary>The item that it holds now.</summary>
    public TouchItem? Pressed { get; internal set; }

    private FingerPhase EndPhase => IsCancelled ? FingerPhase.Cancelled : FingerPhase.Ended;

    /// <summary>Returns false when it was lifted in the last frame, and so is gone.</summary>
    internal bool BeginFrame()
    {
        if (Phase is FingerPhase.Ended or FingerPhase.Cancelled)
        {
            return false;
        }
        lastPosition = Position;
        isFresh = false;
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
        if (!isFresh)
        {
            Phase = FingerPhase.Moved;
        }
    }

    /// <summary>Drags a small thing that it has missed narrowly, rather than the table on which that lies.</summary>
    internal void ReachBeside()
    {
        if (hasReached || Vector2.Distance(Position, start) < DragRange)
        {
            return;
        }
        hasReached = true;
        if (Pressed is { } under && under == Met && under.Object.Get<DragItem>() is null)
        {
            var here = Position;
            Position = start; // there it takes the thing, so that it doesn't lag behind
            Fingertip.SmallBeside(stage, stage.ToWorld(start), under, isDragged: true)?.TakeOver(this);
            Position = here;
        }
    }

    internal void Lift(Vector2 at, bool cancelled)
    {
        Position = at;
        IsDown = false;
        IsCancelled = cancelled;
        if (!isFresh)
        {
            Phase = EndPhase;
        }
    }
}
