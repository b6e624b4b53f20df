using Marigold.Engine;

namespace Marigold.Game;

// From the finger's press to its release. A short touch is a click, a longer one a drag.
public abstract partial class DraggableObject
{
    /// <summary>A touch becomes a drag after this, in seconds.</summary>
    private const float HoldTime = 0.25f;

    /// <summary>A finger that goes so far in a frame takes it along, however short the touch is.</summary>
    private const float Snatch = 25;

    private float touchDuration;
    private bool isClickCooldown;
    private Routine? tracking;

    /// <summary>The finger of the last touch. One that has scrolled a row by the object hasn't clicked it.</summary>
    internal Finger? LastFinger { get; private set; }

    /// <summary>A finger is on it.</summary>
    public bool IsTouching { get; private set; }

    /// <summary>In the mood to answer a tap with what content has for it.</summary>
    internal virtual bool IsPlayful => true;

    /// <summary>The finger has stayed long enough to carry it about.</summary>
    public bool IsDragging { get; private set; }

    /// <summary>It is carried about, or was snatched in a touch too short for a drag.</summary>
    internal bool IsCarried { get; private set; }

    /// <summary>Takes it away from the finger, one step later.</summary>
    public virtual void ResetTouch()
    {
        if (IsTouching)
        {
            // It has a tag of its own: killing the object's tweens must not keep it in the hand for ever.
            Stage.Tweens.Delay(FrameClock.StepTime, TagOf("_delayed-release"), TouchRelease);
        }
    }

    protected virtual void OnObjectClick()
    {
    }

    private void TouchDown()
    {
        if (IsTouching || !UiItem.Enabled)
        {
            return;
        }
        IsTouching = true;
        IsDragging = false;
        IsCarried = false;
        escapes = 0;
        LastFinger = UiItem.Finger;
        EnableFocusSortingLayer();
        RefreshObjectCollider();

        // A quick second tap comes before the first one's tracking has noticed that it is over.
        tracking?.Stop();
        tracking = StartRoutine(TrackTouch());
        PlayAtObject(GetTouchStartEffect(), GetTouchStartSound());
        OnObjectTouchStart();
        objectEvents.OnTouchStart.Raise(this);
    }

    private IEnumerator<Wait> TrackTouch()
    {
        touchDuration = 0;
        while (IsTouching && touchDuration < HoldTime)
        {
            yield return Wait.Step;
            Hold();
        }
        if (!IsTouching)
        {
            yield break;
        }
        if (uiDragItem.Enabled)
        {
            StartDrag();
        }
        var facing = new Facing(LocalPosition.X);
        while (IsTouching)
        {
            Hold();
            if (InvertScaleOnDrag && uiDragItem.Enabled && facing.Turns(LocalPosition.X) is { } direction)
            {
                Flip(direction, false);
            }
            yield return Wait.Step;
        }
    }

    private void Hold()
    {
        objectRigidbody.Velocity = default;
        touchDuration += FrameClock.StepTime;
        LastFinger = UiItem.Finger ?? LastFinger;
        IsCarried |= uiDragItem.Enabled && (IsDragging || LastFinger?.Movement.Length() > Snatch);
    }

    private void StartDrag()
    {
        IsDragging = true;
        RefreshChildObjectMode();
        ComeToFinger();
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
        IsDragging = false;

        // If code ended the touch, the object would still follow the finger, and feel no other.
        UiItem.Release();
        if ((!UiItem.Enabled || uiDragItem.Enabled) && touchDuration >= HoldTime)
        {
            PlayAtObject(GetDragEndEffect(), GetDragEndSound());
            OnObjectDragEnd();
            objectEvents.OnDragEnd.Raise(this);
        }
        else if (!isClickCooldown && LastFinger is not { HasScrolled: true })
        {
            PlayAtObject(GetClickEffect(), GetClickSound());
            OnObjectClick();
            objectEvents.OnClick.Raise(this);
            StartClickCooldown(clickCooldown);
        }
        RefreshChildObjectMode();
        PlayAtObject(GetTouchEndEffect(), GetTouchEndSound());
        OnObjectTouchEnd();
        objectEvents.OnTouchEnd.Raise(this);
        if (DraggableMode == DraggableMode.Normal)
        {
            RefreshGravity(); // it may have left the floor before the floor was felt
        }
        ReturnToArea();
        UpdateZPosition();
        DisableFocusSortingLayer();
        if (IsCarried)
        {
            Lie();
        }
    }

    /// <summary>Pulls the object onto the finger, which then carries it by its middle.</summary>
    private void ComeToFinger()
    {
        if (!forceTouchPosition)
        {
            return;
        }
        uiDragItem.Release();
        Stage.Tweens.Value(0, 1, 0.25f, DelayedCall, share =>
        {
            if (IsTouching && UiItem.Finger is { } finger)
            {
                var under = finger.WorldPosition;
                Position = new(float.Lerp(Position.X, under.X, share), float.Lerp(Position.Y, under.Y, share), Position.Z);
            }
        }).Then(() =>
        {
            if (IsTouching && UiItem.Finger is { } finger)
            {
                uiDragItem.Press(finger);
            }
        });
    }

    private void StartClickCooldown(float seconds)
    {
        isClickCooldown = true;
        CancelInvoke(StopClickCooldown);
        Invoke(StopClickCooldown, seconds);
    }

    private void StopClickCooldown()
    {
        isClickCooldown = false;
        CancelInvoke(StopClickCooldown);
    }

    private void PlayAtObject(ParticleEffect? effect, Sound? sound)
    {
        PlayShotEffect(effect, Object);
        PlayShotSound(sound);
    }
}
