using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// Makes an object feel fingers, in the area of its collider. The one drawn in front gets the press. Switched off, it still covers
/// what lies behind it.
/// </summary>
public sealed class TouchItem : SwitchableComponent
{
    /// <summary>A fingertip is broad: it also feels what is smaller than <see cref="Small"/> and so far beside it.</summary>
    private const float Fingertip = 24;
    private const float Small = 90;

    [ThreadStatic]
    private static List<Collider>? underFinger;

    [ThreadStatic]
    private static List<Collider>? besideFinger;

    private Finger? finger;
    private Vector2 pressedAt;

    /// <summary>Where it feels a finger; if nothing is said, on its whole picture.</summary>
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

    public bool IsPressed => finger is not null;

    private bool IsCarried => finger is not null && Object.Get<DragItem>()?.Finger == finger;

    /// <summary>The item that a finger at this place of the world would press, switched off or not.</summary>
    public static TouchItem? FrontMost(Stage stage, Vector2 at)
    {
        var found = underFinger ??= [];
        stage.Physics.FindAt(at, new(-1), found);
        found.RemoveAll(collider => DrawingOrder.IsCutOff(collider.Object, at));
        var front = FrontMost(found, hidden: null);
        if (front is { letsThrough: true } && FrontMost(found, hidden: front) is { } behind && behind.Object.Get<DragItem>() is not null)
        {
            return behind;
        }
        return front;
    }

    /// <summary>What a finger presses that comes down there: a small button beside it rather than a large thing behind that.</summary>
    internal static TouchItem? Meeting(Stage stage, Vector2 at)
    {
        var front = FrontMost(stage, at);
        bool isLarge = front?.Object.Get<Collider>()?.Bounds.Size is { } size && MathF.Min(size.X, size.Y) > 2 * Small;
        return front is null ? SmallBeside(stage, at, front)
            : isLarge && front.Object.Get<DragItem>() is null ? SmallBeside(stage, at, front, isDragged: false) ?? front
            : front;
    }

    /// <summary>The nearest small item that is seen beside the finger, in front of what lies under it.</summary>
    /// <param name="isDragged">Only what can be dragged, or only what can't.</param>
    internal static TouchItem? SmallBeside(Stage stage, Vector2 at, TouchItem? under, bool? isDragged = null)
    {
        TouchItem? nearest = null;
        float least = float.PositiveInfinity;
        var found = besideFinger ??= [];
        stage.Physics.FindInCircle(at, Fingertip, new(-1), found);
        foreach (var collider in found)
        {
            var (middle, size) = (collider.Bounds.Center, collider.Bounds.Size);
            float distance = Vector2.Distance(at, middle);
            if (distance < least && MathF.Max(size.X, size.Y) < Small
                && collider.Object.Get<TouchItem>() is { IsEnabled: true } item
                && (isDragged is not { } wanted || wanted == item.Object.Get<DragItem>() is not null)
                && (under is null || DrawingOrder.IsInFront(item.Object, under.Object)) && FrontMost(stage, middle) == item)
            {
                (nearest, least) = (item, distance);
            }
        }
        return nearest;
    }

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

    private static TouchItem? FrontMost(List<Collider> found, TouchItem? hidden)
    {
        TouchItem? front = null;
        foreach (var collider in found)
        {
            if (collider.Object.Get<TouchItem>() is { } item && item != hidden && (front is null || DrawingOrder.IsInFront(item.Object, front.Object)))
            {
                front = item;
            }
        }
        return front;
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
