using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// How an object that consists of a single drawing looks in each state: its picture, its offset and its extra parts.
public abstract partial class DraggableObject
{
    /// <summary>The offset of the current picture's centre from that of the first one.</summary>
    private Vector2 pictureOffset;

    /// <summary>The shift that keeps the drawing's feet on the ground while its size changes. For a tiny object it is very large.</summary>
    private float lift;

    private Tag OffsetTween => TagOf("_animate-offset");

    /// <summary>Whether any state has a picture of its own.</summary>
    protected virtual bool HasStateImages => Looks!.Value.Images.All.Any(IsImage);

    protected virtual StateLooks? Looks => null;

    /// <summary>Whether it looks idle whatever its state, because something stands on it.</summary>
    protected virtual bool LooksIdle => false;

    /// <summary>The name of the picture to show, or null to keep the current one.</summary>
    protected virtual string? CurrentImage => HasStateImages ? CurrentOrIdle(Looks!.Value.Images)?.Name ?? Texture2dString.Blank : null;

    /// <summary>The value for its state, or the one for being touched while a finger is on it.</summary>
    protected T Current<T>(StateValues<T> values) => IsTouching ? values.touching : values.Of(State);

    protected T CurrentOrIdle<T>(StateValues<T> values) => LooksIdle ? values.idle : Current(values);

    public virtual void RefreshImage()
    {
        if (CurrentImage is { } image)
        {
            Drawing!.ShowPicture(image);
        }
        if (Drawing is not { picture: not null } sprite)
        {
            return;
        }
        FitToPicture(sprite);

        // Fit the collider to the new picture: a curled-up cat is smaller.
        var drawn = GetPictureBounds(sprite);
        pictureOffset = drawn.Center + new Vector2(sprite.Object.LocalPosition.X, sprite.Object.LocalPosition.Y);
        FitCollider(drawn.Size);
    }

    public void SetOffset(Vector2 offset, bool playAnimate)
    {
        Stage.Tweens.Kill(OffsetTween);
        if (playAnimate)
        {
            Shift(offset, ChangeTime);
        }
        else
        {
            (Axis.LocalPosition, lift) = (new(offset, 0), 0);
            objectCollider.Offset = ColliderOffsetFor(offset);
        }
    }

    /// <summary>Moves the drawing down and up again. A change of state interrupts this.</summary>
    /// <param name="downTime">Seconds on the way down.</param>
    /// <param name="upTime">Seconds on the way up.</param>
    public void Dip(float depth, float downTime, float upTime)
    {
        var rest = GetStateOffset();
        Stage.Tweens.Kill(OffsetTween);
        Shift(rest - new Vector2(0, depth), downTime).Then(() => Shift(rest, upTime));
    }

    /// <summary>Adjusts whatever depends on the picture, which may be the same as before, and on the state.</summary>
    protected virtual void FitToPicture(Sprite drawing)
    {
    }

    /// <summary>Shows the extra parts of the current state and hides all others.</summary>
    protected virtual void RefreshActivateObjects()
    {
        HideStateObjects();
        SetActivateObject(CurrentOrIdle(Looks!.Value.ActivateObjects), true);
    }

    protected void HideStateObjects()
    {
        foreach (var parts in Looks!.Value.ActivateObjects.All)
        {
            SetActivateObject(parts, false);
        }
    }

    protected static bool IsImage(Texture2dString? image) => image is not null && image.Name != Texture2dString.Blank;

    private void RefreshLooks(bool playAnimate)
    {
        if (Looks is { } looks)
        {
            RefreshImage(); // may change the offsets
            SetOffset(Current(looks.Offsets), playAnimate);
            RefreshActivateObjects();
        }
        else
        {
            SetOffset(default, playAnimate);
        }
    }

    /// <summary>Shifts the drawing of a standing object while its size changes, so that its feet stay on the ground.</summary>
    private void KeepFeetOnGround(float relativeScale)
    {
        if (IsTouching || Stage.Tweens.IsRunning(OffsetTween))
        {
            return;
        }
        bool isStanding = DraggableMode == DraggableMode.Normal; // may change while it grows
        lift = isStanding ? GetBottomExtents(false) * (1 - 1 / MathF.Max(relativeScale, 0.001f)) : 0;
        Axis.LocalPosition = new(GetStateOffset() + new Vector2(0, lift), 0);
    }

    private Tween Shift(Vector2 offset, float seconds)
    {
        Axis.LocalPosition -= new Vector3(0, lift, 0);
        lift = 0;
        var (from, to) = (objectCollider.Offset, ColliderOffsetFor(offset));
        Stage.Tweens.Value(0, 1, seconds, OffsetTween, progress => objectCollider.Offset = Vector2.Lerp(from, to, progress));
        return Stage.Tweens.MoveLocal(Axis, new(offset, 0), seconds, OffsetTween);
    }

    private Vector2 ColliderOffsetFor(Vector2 offset) => DefaultColliderOffset + pictureOffset + offset;

    private static void SetActivateObject(SceneObject?[] parts, bool active)
    {
        foreach (var thing in parts)
        {
            thing?.SetActive(active);
        }
    }
}
