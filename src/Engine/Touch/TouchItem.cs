using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Makes an object feel fingers, in the area of its collider. The one drawn in front gets the press. Switched off, it still covers
/// what lies behind it.
/// </summary>
public sealed class TouchItem : SwitchableComponent
{
    private Finger? finger;
    private Vector2 pressedAt;

    /// <summary>Where it feels a finger; if nothing is said, on all that is drawn of it.</summary>
    [OwnPart(typeof(PictureCollider), typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))] public Collider area = null!;

    /// <summary>Something to be dragged gets the press through it: nothing is lost behind a table.</summary>
    public bool letsThrough;

    /// <summary>Another item that is pressed and lifted together with this one, such as the whole box of a button.</summary>
    public TouchItem? alsoPress;

    public Event Pressed { get; } = new();

    /// <summary>The finger was lifted, wherever that was, or taken away by the system.</summary>
    public Event Released { get; } = new();

    /// <summary>The finger was lifted over the item itself, or where it had come down, without having scrolled a row.</summary>
    public Event Clicked { get; } = new();

    /// <summary>A finger came down on it while it was switched off.</summary>
    public Event Refused { get; } = new();

    /// <summary>Another finger came down on it while one was busy with it.</summary>
    public Event<Finger> Joined { get; } = new();

    /// <summary>The finger that presses it; code can hand it on to another item.</summary>
    public Finger? Finger => finger is { IsDown: true } ? finger : null;

    private bool IsCarried => finger is not null && Object.Get<DragItem>()?.Finger == finger;

    /// <summary>Presses the item by code, with a finger that is down.</summary>
    public void Press(Finger by)
    {
        if (finger == by || !IsEnabled)
        {
            return;
        }
        if (finger is { IsResting: false })
        {
            Joined.Raise(by);
            return;
        }
        if (IsCarried)
        {
            PassTo(by);
            return;
        }
        End(isClick: false);
        finger = by;
        pressedAt = by.Position;
        Object.Get<DragItem>()?.Press(by);
        Pressed.Raise();
        alsoPress?.Press(by);
    }

    /// <summary>Lets go by code; nothing is clicked.</summary>
    public void Release() => End(isClick: false);

    /// <summary>Goes on with a finger that has pressed another item until now.</summary>
    public void TakeOver(Finger by)
    {
        by.Pressed?.Release();
        Meet(by);
    }

    internal void Meet(Finger by)
    {
        if (!IsEnabled)
        {
            Refused.Raise();
        }
        by.Pressed = this; // whoever hears of the press may hand the finger on
        Press(by);
        if (by.Pressed == this && finger != by)
        {
            by.Pressed = null;
        }
    }

    /// <summary>Of two fingers that came down on it at once the one that moves carries it, not the one that only rests there.</summary>
    internal void Pull(Finger by)
    {
        if (IsCarried && finger!.IsResting && !by.IsResting && IsUnder(by))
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
        if (IsCarried && FindOther() is { } other)
        {
            PassTo(other);
        }
        else
        {
            End(IsEnabled && !by.IsCancelled && !by.HasScrolled && IsOver(by));
        }
    }

    protected internal override void OnDisable()
    {
        // Merely switched off it still reports the release; hidden, it forgets the finger.
        if (!Object.IsActive)
        {
            finger = null;
            Object.Get<DragItem>()?.Release();
        }
    }

    /// <summary>Another finger carries it on: for everybody else it is still the same touch.</summary>
    private void PassTo(Finger other)
    {
        finger!.Pressed = null;
        finger = other;
        other.Pressed = this;
        Object.Get<DragItem>()!.Press(other);
    }

    /// <summary>Another finger that came down on it and is still there.</summary>
    private Finger? FindOther()
    {
        foreach (var other in Stage.Fingers.Present)
        {
            if (other is { IsDown: true, Pressed: null } && other.Met == this && IsUnder(other))
            {
                return other;
            }
        }
        return null;
    }

    /// <summary>A button that gives way under the finger shrinks away from one at its rim.</summary>
    private bool IsOver(Finger by) =>
        Vector2.Distance(by.Position, pressedAt) < Finger.StillRange || IsUnder(by);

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
