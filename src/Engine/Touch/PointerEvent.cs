using System.Numerics;

namespace Marigold.Engine;

/// <summary>What a finger or the mouse button did. Cancel is a lift by the system: a lost window, a palm.</summary>
public enum PointerPhase
{
    Down,
    Move,
    Up,
    Cancel,
}

/// <summary>
/// One thing that a finger (id 1 and up) or the mouse (id 0) did, in units of the view: y up, its middle at 0,0. The mouse also
/// moves while its button is up.
/// </summary>
public readonly record struct PointerEvent(PointerPhase Phase, long Id, Vector2 At)
{
    public const long Mouse = 0;
}

/// <summary>
/// Everything the fingers did since the last look, in order. The window fills it from its own thread; tests and tools feed the
/// same queue.
/// </summary>
public sealed class PointerQueue
{
    private readonly Queue<PointerEvent> waiting = new();

    public void Add(PointerEvent pointer)
    {
        lock (waiting)
        {
            waiting.Enqueue(pointer);
        }
    }

    public bool TryTake(out PointerEvent pointer)
    {
        lock (waiting)
        {
            return waiting.TryDequeue(out pointer);
        }
    }
}
