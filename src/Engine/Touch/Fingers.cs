namespace Marigold.Engine;

/// <summary>
/// Passes touches on to the items under the fingers. Presses and moves are handled before a frame's physics steps and releases after
/// them, so that there is always a step in between. A finger that is pressed again within the same frame waits for the next one.
/// </summary>
public sealed class Fingers
{
    private readonly Stage stage;
    private readonly List<PointerEvent> waiting = [];
    private readonly List<PointerEvent> lifts = [];
    private readonly List<Finger> present = [];
    private readonly List<DragItem> dragged = [];

    internal Fingers(Stage stage)
    {
        this.stage = stage;
    }

    /// <summary>The input from the window, tests and tools.</summary>
    public PointerQueue Queue { get; } = new();

    /// <summary>All fingers in this frame, including the mouse while its button is down.</summary>
    public IReadOnlyList<Finger> Present => present;

    /// <summary>Whether there are real fingers on the screen, not only the mouse.</summary>
    public bool IsTouched => present.Exists(static finger => !finger.IsMouse);

    public Finger? Find(long id)
    {
        foreach (var finger in present)
        {
            if (finger.Id == id && finger.IsDown)
            {
                return finger;
            }
        }
        return null;
    }

    /// <summary>Ends all presses without a click, for example before something covers the screen.</summary>
    public void ReleaseAll() => present.ForEach(static finger => finger.Pressed?.Release());

    internal void Press()
    {
        present.RemoveAll(static finger => !finger.BeginFrame());
        while (Queue.TryTake(out var pointer))
        {
            waiting.Add(pointer);
        }
        int kept = 0;
        for (int i = 0; i < waiting.Count; i++)
        {
            var pointer = waiting[i];
            if (IsLifting(pointer.Id))
            {
                waiting[kept++] = pointer;
            }
            else if (pointer.Phase is PointerPhase.Up or PointerPhase.Cancel)
            {
                lifts.Add(pointer);
            }
            else
            {
                Handle(pointer);
            }
        }
        waiting.RemoveRange(kept, waiting.Count - kept);
    }

    internal void Release()
    {
        for (int i = 0; i < lifts.Count; i++)
        {
            var lift = lifts[i];
            if (Find(lift.Id) is { } finger)
            {
                finger.Lift(lift.At, lift.Phase == PointerPhase.Cancel);
                finger.Pressed?.Lift(finger);
                finger.Pressed = null;
            }
        }
        lifts.Clear();
        dragged.RemoveAll(static item => item.Finger is not { IsDown: true });
    }

    /// <summary>Moves dragged objects to their fingers, even if the object or the camera has been moved since.</summary>
    internal void Drag()
    {
        foreach (var item in dragged)
        {
            item.Place();
        }
    }

    internal void AddDragged(DragItem item)
    {
        if (!dragged.Contains(item))
        {
            dragged.Add(item);
        }
    }

    private bool IsLifting(long id)
    {
        foreach (var lift in lifts)
        {
            if (lift.Id == id)
            {
                return true;
            }
        }
        return false;
    }

    private void Handle(PointerEvent pointer)
    {
        var finger = Find(pointer.Id);
        if (pointer.Phase == PointerPhase.Move)
        {
            finger?.MoveTo(pointer.At);
            finger?.TakeMissedItem();
            if (finger is { Pressed: null, ItemAtPress: { } item })
            {
                item.TakeFromResting(finger);
            }
            Drag();
        }
        else if (finger is null)
        {
            var at = stage.ToWorld(pointer.At);
            var met = TouchFinder.FindPressed(stage, at);
            bool isOnGround = met?.Object.Get<DragItem>() is null && TouchFinder.FrontMost(stage, at) is null;
            finger = new(stage, pointer.Id, pointer.At) { ItemAtPress = met, IsOnGround = isOnGround };
            present.Add(finger);
            met?.TryPress(finger);
        }
    }
}
