using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Touches, from press to release. A short touch is a click, a longer or fast one a drag.
public abstract partial class DraggableObject
{
    /// <summary>Seconds after which a touch becomes a drag.</summary>
    private const float HoldTime = 0.25f;

    /// <summary>A finger that moves farther than this in a frame drags at once.</summary>
    private const float MinFastMovement = 25;

    private float touchDuration;

    /// <summary>The <see cref="TouchPlace"/> at the start of the touch.</summary>
    private Vector2 start;

    /// <summary>What held the object at the start of the touch, and where that was.</summary>
    private (IHolder? Holder, Vector3 Position) former;

    /// <summary>Whether the object stood on the floor at the start of the touch.</summary>
    private bool wasOnFloor;
    private bool isClickCooldown;
    private Routine? tracking;

    /// <summary>The finger of the last touch.</summary>
    internal Finger? LastFinger { get; private set; }

    /// <summary>Whether a finger is on it.</summary>
    public bool IsTouching { get; private set; }

    /// <summary>Whether a tap currently plays the actions from content.</summary>
    internal virtual bool PlaysTapActions => true;

    /// <summary>Whether the current touch has become a drag.</summary>
    public bool IsDragging => IsTouching && WasDragged;

    /// <summary>Whether the current or last touch has become a drag.</summary>
    internal bool WasDragged { get; private set; }

    /// <summary>Whether the touch has carried it away from where it was. If not, or if it was put back, it stays there.</summary>
    internal bool HasLeft { get; private set; }

    /// <summary>Its position in the room, but its height on the screen: the menu lifts the room while a finger stays where it is.</summary>
    private Vector2 TouchPlace => new(Position.X, Position.Y - Stage.Camera!.Position.Y);

    /// <summary>Whether the object is where it was at the start of the touch.</summary>
    private bool IsAtStart => Vector2.Distance(TouchPlace, start) <= Finger.SlipRange;

    /// <summary>Ends the touch, one physics step later.</summary>
    public void ResetTouch()
    {
        if (IsTouching)
        {
            // It has a tag of its own, because the release has to happen even if the object's tweens are killed.
            Stage.Tweens.Delay(FrameClock.StepTime, TagOf("_delayed-release"), TouchRelease);
        }
    }

    protected virtual void OnObjectTouchStart() => Holder?.OnTouched(this);

    protected virtual void OnObjectDragStart() => RefreshState(true);

    /// <summary>Moves a loose object to where its drawing was put down.</summary>
    protected virtual void OnObjectDragEnd()
    {
        if (Holder is null)
        {
            MoveToDrawing();
        }
    }

    protected virtual void OnObjectClick()
    {
    }

    /// <summary>Returns the object to its holder, or offers it to everything that could take it.</summary>
    protected virtual void OnObjectTouchEnd()
    {
        if (IsRemoving)
        {
            return;
        }
        RefreshState(true);
        Holder?.PutBack(this);
        if (HasLeft && IsAtStart)
        {
            ReturnToHolder();
            HasLeft = Holder is null && !wasOnFloor;
        }
        if (Holder is null && HasLeft)
        {
            OfferToDropTargets();
        }
    }

    private void TouchDown()
    {
        if (IsTouching || !UiItem.Enabled)
        {
            return;
        }
        if (UiItem.Finger is { } finger && FindHolderUnder(finger) is { } holder)
        {
            holder.UiItem.TakeOver(finger);
            return;
        }
        former = (Holder, PositionOf(Holder));
        wasOnFloor = IsLooseOnFloor;
        LastFinger = UiItem.Finger;
        start = TouchPlace;
        IsTouching = true;
        WasDragged = false;
        HasLeft = false;
        Disturb(Stage.Clock.Now);
        EnableFocusSortingLayer();
        RefreshObjectCollider();

        tracking = StartRoutine(TrackTouch());
        PlayAtObject(GetTouchStartEffect(), GetTouchStartSound());
        OnObjectTouchStart();
        objectEvents.OnTouchStart.Raise(this);
        glide?.Kill(); // the holder takes it back when the finger is lifted
    }

    /// <summary>The person who holds the object, if the finger is on their head, which is in front of what they hold.</summary>
    private Human? FindHolderUnder(Finger finger) =>
        State == ObjectState.Hold && Holder?.Owner is Human { UiItem.Enabled: true } holder && holder.HasHeadAt(finger.WorldPosition)
            ? holder
            : null;

    private IEnumerator<Wait> TrackTouch()
    {
        touchDuration = 0;
        do
        {
            yield return Wait.Step;
            Hold();
        }
        while (!uiDragItem.Enabled || (touchDuration < HoldTime && !(LastFinger?.Movement.Length() > MinFastMovement)));
        StartDrag();
        var facing = new Facing(LocalPosition.X);
        while (true)
        {
            Hold();
            if (InvertScaleOnDrag && uiDragItem.Enabled && facing.Update(LocalPosition.X) is { } direction && IsMirrored == direction > 0)
            {
                FlipKeepingTurn(direction);
                RefreshRotation(true);
            }
            yield return Wait.Step;
        }
    }

    private void Hold()
    {
        objectRigidbody.Velocity = default;
        touchDuration += FrameClock.StepTime;
        LastFinger = UiItem.Finger ?? LastFinger;

        HasLeft |= WasDragged && !IsAtStart; // the taps of small children are often as long as a drag
        if (HasLeft)
        {
            ReleaseParent();
        }
    }

    private void StartDrag()
    {
        WasDragged = true;
        RefreshChildObjectMode();
        MoveUnderFinger();
        RefreshObjectCollider();
        PlayAtObject(GetDragStartEffect(), GetDragStartSound());
        OnObjectDragStart();
        objectEvents.OnDragStart.Raise(this);
    }

    private void TouchRelease()
    {
        if (!IsTouching || IsDestroyed)
        {
            return;
        }
        IsTouching = false;
        tracking?.Stop();

        // If code has ended the touch, the object would otherwise still follow the finger and ignore all others.
        UiItem.Release();
        if ((!UiItem.Enabled || uiDragItem.Enabled) && (WasDragged || touchDuration >= HoldTime))
        {
            PlayAtObject(GetDragEndEffect(), GetDragEndSound());
            OnObjectDragEnd();
            objectEvents.OnDragEnd.Raise(this);
        }
        else if (!isClickCooldown)
        {
            PlayAtObject(GetClickEffect(), GetClickSound());
            OnObjectClick();
            objectEvents.OnClick.Raise(this);
            isClickCooldown = true;
            Invoke(EndClickCooldown, clickCooldown);
        }
        RefreshChildObjectMode();
        PlayAtObject(GetTouchEndEffect(), GetTouchEndSound());
        OnObjectTouchEnd();
        objectEvents.OnTouchEnd.Raise(this);
        if (DraggableMode == DraggableMode.Normal)
        {
            RefreshGravity(); // it may have left the floor before the foot noticed it
        }
        ReturnToArea();
        UpdateZPosition();
        DisableFocusSortingLayer();
    }

    /// <summary>Returns the object to what held it at the start of the touch, unless that has moved or wouldn't take it now.</summary>
    private void ReturnToHolder()
    {
        if (former.Holder is { } holder && holder.Owner.Exists() && holder.WouldTakeBack(this)
            && Vector3.Distance(PositionOf(holder), former.Position) < Finger.SlipRange)
        {
            ForgetPlace(); // another object may be there by now
            holder.Take(this, playAnimate: true);
        }
    }

    /// <summary>The position of a holder, or of the character who carries it, because their hand moves towards a lifted item.</summary>
    private static Vector3 PositionOf(IHolder? holder) => (CarrierOf(holder?.Owner.Object) ?? holder?.Owner)?.Position ?? default;

    /// <summary>Moves the object to its drawing, which stays where it is.</summary>
    protected void MoveToDrawing()
    {
        if (Looks is { } looks)
        {
            MoveBy((Axis.Position - Position).AsVector2());
            SetOffset(Current(looks.Offsets), playAnimate: false);
        }
    }

    /// <summary>Moves a touched object relative to the finger.</summary>
    internal void MoveBy(Vector2 shift)
    {
        uiDragItem.Shift(shift);
        start += shift;
        Position += new Vector3(shift, 0);
    }

    /// <summary>Moves the object under the finger, which then carries it by its centre.</summary>
    private void MoveUnderFinger()
    {
        if (!forceTouchPosition)
        {
            return;
        }
        uiDragItem.Release();
        Stage.Tweens.Value(0, 1, 0.25f, DelayedCall, progress =>
        {
            if (IsTouching && UiItem.Finger is { } finger)
            {
                var under = finger.WorldPosition;
                Position = new(float.Lerp(Position.X, under.X, progress), float.Lerp(Position.Y, under.Y, progress), Position.Z);
            }
        }).Then(() =>
        {
            if (IsTouching && UiItem.Finger is { } finger)
            {
                uiDragItem.Press(finger);
            }
        });
    }

    private void EndClickCooldown() => isClickCooldown = false;

    private void PlayAtObject(ParticleEffect? effect, Sound? sound)
    {
        PlayShotEffect(effect, Object);
        PlayShotSound(sound);
    }
}
