using System.Collections.Concurrent;
using System.Numerics;

namespace Marigold.Engine;

/// <summary>What a finger or the mouse did. Cancel means that the system ended the touch, as when the window loses the focus.</summary>
public enum PointerPhase
{
    Down,
    Move,
    Up,
    Cancel,
}

/// <summary>An event of a finger (id 1 and up) or the mouse (id 0), with its position in view units: 0,0 in the centre, y up.</summary>
public readonly record struct PointerEvent(PointerPhase Phase, long Id, Vector2 At)
{
    public const long Mouse = 0;
}

/// <summary>The events that the game hasn't handled yet, in order. The window, tests and tools can add events from any thread.</summary>
public sealed class PointerQueue
{
    private readonly ConcurrentQueue<PointerEvent> waiting = [];

    public void Add(PointerEvent pointer) => waiting.Enqueue(pointer);

    public bool TryTake(out PointerEvent pointer) => waiting.TryDequeue(out pointer);
}
