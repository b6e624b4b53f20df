using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The picture, the place and the belongings of what is drawn in one piece, by state.
public abstract partial class DraggableObject
{
    /// <summary>How far the middle of the present picture lies from that of the first one.</summary>
    private Vector2 drawnOffset;

    private Tag OffsetTween => TagOf("_animate-offset");

    /// <summary>Whether it has pictures for its states at all.</summary>
    protected virtual bool HasStateImages => Looks!.Value.Images.All.Any(IsImage);

    protected virtual StateLooks? Looks => null;

    /// <summary>Its picture, its turn and its belongings are those of lying about, whatever its state: something stands on it.</summary>
    protected virtual bool LooksIdle => false;

    /// <summary>The name of the picture that it shows now; none keeps the one it has.</summary>
    protected virtual string? CurrentImage => HasStateImages ? Drawn(Looks!.Value.Images)?.Name ?? Texture2dString.Blank : null;

    /// <summary>The value that counts now: that of being carried, or that of its state.</summary>
    protected T Current<T>(StateValues<T> values) => IsTouching ? values.touching : values.Of(State);

    protected T Drawn<T>(StateValues<T> values) => LooksIdle ? values.idle : Current(values);

    private void RefreshLooks(bool playAnimate)
    {
        if (Looks is { } looks)
        {
            RefreshImage();
            SetOffset(Current(looks.Offsets), playAnimate);
            RefreshActivateObjects();
        }
        else
        {
            SetOffset(default, playAnimate);
        }
    }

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
        OnImage(sprite);

        // Curled up it is smaller: it is gripped where it is seen.
        var drawn = DrawnBox(sprite);
        drawnOffset = drawn.Center + new Vector2(sprite.Object.LocalPosition.X, sprite.Object.LocalPosition.Y);
        FitGrip(drawn.Size);
    }

    public void SetOffset(Vector2 offset, bool playAnimate)
    {
        Stage.Tweens.Kill(OffsetTween);
        var grip = DefaultColliderOffset + drawnOffset + offset;
        if (!playAnimate)
        {
            Axis.LocalPosition = new(offset, 0);
            objectCollider.Offset = grip;
            return;
        }
        Shift(offset, ChangeTime);
    }

    /// <summary>What is seen of it goes down and comes up again, in so many seconds, unless its state changes meanwhile.</summary>
    public void Dip(float depth, float down, float up)
    {
        var rest = GetStateOffset();
        Stage.Tweens.Kill(OffsetTween);
        Shift(rest - new Vector2(0, depth), down).Then(() => Shift(rest, up));
    }

    /// <summary>Whoever stands somewhere grows and shrinks upwards.</summary>
    private void KeepFeetOnGround(float share)
    {
        if (IsTouching || Stage.Tweens.IsRunning(OffsetTween))
        {
            return;
        }
        bool isStanding = DraggableMode == DraggableMode.Normal; // that may end while it grows
        float lift = isStanding ? GetBottomExtents(false) * (1 - 1 / MathF.Max(share, 0.001f)) : 0;
        Axis.LocalPosition = new(GetStateOffset() + new Vector2(0, lift), 0);
    }

    private Tween Shift(Vector2 offset, float seconds)
    {
        var grip = DefaultColliderOffset + drawnOffset + offset;
        var from = objectCollider.Offset;
        Stage.Tweens.Value(0, 1, seconds, OffsetTween, share => objectCollider.Offset = Vector2.Lerp(from, grip, share));
        return Stage.Tweens.MoveLocal(Axis, new(offset, 0), seconds, OffsetTween);
    }

    protected virtual void OnImage(Sprite drawing)
    {
    }

    /// <summary>It is where its body was put down.</summary>
    protected virtual void OnObjectDragEnd()
    {
        if (Looks is not null)
        {
            Position = Axis.Position;
            SetOffset(GetStateOffset(), playAnimate: false);
        }
    }

    protected static bool IsImage(Texture2dString? image) => image is not null && image.Name != Texture2dString.Blank;

    /// <summary>Shows what is only there in its present state.</summary>
    protected virtual void RefreshActivateObjects()
    {
        HideStateObjects();
        SetActivateObject(Drawn(Looks!.Value.ActivateObjects), true);
    }

    protected void HideStateObjects()
    {
        foreach (var belongings in Looks!.Value.ActivateObjects.All)
        {
            SetActivateObject(belongings, false);
        }
    }

    private static void SetActivateObject(SceneObject?[] belongings, bool active)
    {
        foreach (var thing in belongings)
        {
            thing?.SetActive(active);
        }
    }
}
