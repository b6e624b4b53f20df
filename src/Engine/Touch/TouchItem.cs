namespace Marigold.Engine;

/// <summary>
/// Lets an object be touched, in the area of its collider. Of several items under a finger, the one in front gets the press, and it blocks
/// the others even while it is switched off.
/// </summary>
public sealed class TouchItem : SwitchableComponent
{
    private Finger? finger;

    /// <summary>The area that can be touched; by default the outline of the picture.</summary>
    [OwnPart(typeof(PictureCollider), typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))] public Collider area = null!;

    /// <summary>Whether an item behind it that can be dragged gets the press instead, so that nothing gets lost behind a table.</summary>
    public bool letsThrough;

    /// <summary>Whether it only takes taps, and a finger that drags takes the item behind it.</summary>
    public bool letsDragsThrough;

    /// <summary>Another item that is pressed and released together with this one.</summary>
    public TouchItem? alsoPress;

    public Event Pressed { get; } = new();

    /// <summary>Raised when the press ends, wherever the finger is, also if the system or code ends it.</summary>
    public Event Released { get; } = new();

    /// <summary>Raised when the finger is lifted over the item, or close to where it came down, and hasn't scrolled a row.</summary>
    public Event Clicked { get; } = new();

    /// <summary>Raised when a finger comes down on the item while it is switched off.</summary>
    public Event Refused { get; } = new();

    /// <summary>The finger that presses the item. Code can hand it over to another item.</summary>
    public Finger? Finger => finger is { IsDown: true } ? finger : null;

    private bool IsDragged => finger is not null && Object.Get<DragItem>()?.Finger == finger;

    /// <summary>Presses the item from code, with a finger that is down.</summary>
    public void Press(Finger by)
    {
        if (finger == by || !IsEnabled || finger is { IsResting: false })
        {
            return;
        }
        if (IsDragged)
        {
            PassTo(by);
            return;
        }
        End(isClick: false);
        finger = by;
        Object.Get<DragItem>()?.Press(by);
        Pressed.Raise();
        alsoPress?.Press(by);
    }

    /// <summary>Ends the press from code, without a click.</summary>
    public void Release() => End(isClick: false);

    /// <summary>Takes over a finger from the item that it presses.</summary>
    public void TakeOver(Finger by)
    {
        by.Pressed?.Release();
        TryPress(by);
    }

    internal void TryPress(Finger by)
    {
        if (!IsEnabled)
        {
            Refused.Raise();
        }
        by.Pressed = this; // set first, as a handler of the press may hand the finger over
        Press(by);
        if (by.Pressed == this && finger != by)
        {
            by.Pressed = null;
        }
    }

    /// <summary>Lets a moving finger take over a dragged item from one that only rests on it.</summary>
    internal void TakeFromResting(Finger by)
    {
        if (IsDragged && finger!.IsResting && !by.IsResting && IsUnder(by))
        {
            PassTo(by);
        }
    }

    internal void Lift(Finger by)
    {
        if (finger != by)
        {
            return;
        }
        if (IsDragged && FindOther() is { } other)
        {
            PassTo(other);
        }
        else
        {
            // A finger may slip off, or be at the edge of a button that shrinks when pressed.
            End(IsEnabled && !by.IsCancelled && !by.HasScrolled && (!by.IsAway || IsUnder(by)));
        }
    }

    protected internal override void OnDisable()
    {
        // An item that is only switched off still reports the release. A hidden one forgets the finger.
        if (!Object.IsActive)
        {
            finger = null;
            Object.Get<DragItem>()?.Release();
        }
    }

    /// <summary>Lets another finger continue the drag, without raising any events.</summary>
    private void PassTo(Finger other)
    {
        finger!.Pressed = null;
        finger = other;
        other.Pressed = this;
        Object.Get<DragItem>()!.Press(other);
    }

    /// <summary>Finds another finger that came down on the item and is still on it.</summary>
    private Finger? FindOther()
    {
        foreach (var other in Stage.Fingers.Present)
        {
            if (other is { IsDown: true, Pressed: null } && other.ItemAtPress == this && IsUnder(other))
            {
                return other;
            }
        }
        return null;
    }

    private bool IsUnder(Finger by) => Object.Get<Collider>()?.Contains(by.WorldPosition) == true;

    private void End(bool isClick)
    {
        if (finger is null)
        {
            return;
        }
        var by = finger;
        finger = null;
        Object.Get<DragItem>()?.Release();
        Released.Raise();
        if (isClick)
        {
            Clicked.Raise();
        }
        if (alsoPress?.finger == by)
        {
            alsoPress.End(isClick);
        }
    }
}
