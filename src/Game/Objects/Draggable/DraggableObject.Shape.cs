using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Size and feet. An object with a single drawing takes both from that, unless content sets objectSize. It can be touched in a box around
// the drawing, unless content gives it a collider of another shape.
public abstract partial class DraggableObject
{
    private const float Depth = 10;

    /// <summary>The largest vertical scale of a shadow. Horizontally it is as wide as its object.</summary>
    private const float MaxShadowHeight = 1.2f;

    /// <summary>The minimum width and height of the box in which it can be touched.</summary>
    protected virtual float MinTouchSize => 64;

    /// <summary>The sprite, if the object consists of a single one.</summary>
    protected internal virtual Sprite? Drawing => null;

    protected virtual Vector3 OwnSize =>
        objectSize == default && Drawing is { } drawing ? new(GetPictureBounds(drawing).Size, Depth) : objectSize;

    /// <summary>The offset of its drawing in the current state.</summary>
    public Vector2 GetStateOffset() => Looks?.Offsets.Of(State) ?? default;

    public virtual Vector3 GetSize() => SizeIn(GetStateRotation(false), GetStateScale());

    /// <summary>Its size in another state.</summary>
    public virtual Vector3 GetSize(ObjectState state) =>
        Looks is { } looks ? SizeIn(looks.Rotations.Of(state), looks.Scales.Of(state)) : GetSize();

    /// <summary>Whether it is no larger than this in another state.</summary>
    internal bool FitsInto(Vector2 maxSize, ObjectState state) => GetSize(state) is var size && size.X <= maxSize.X && size.Y <= maxSize.Y;

    public float GetTopExtents(bool ignoreFlip) => GetExtents(ignoreFlip).Max.Y;

    public float GetBottomExtents(bool ignoreFlip) => -GetExtents(ignoreFlip).Min.Y;

    public virtual float GetLeftExtents(bool ignoreFlip) => -GetExtents(ignoreFlip).Min.X;

    public virtual float GetRightExtents(bool ignoreFlip) => GetExtents(ignoreFlip).Max.X;

    /// <summary>The position of its feet.</summary>
    public Vector3 GetBasePosition() => Position - new Vector3(0, GetBottomExtents(false), 0);

    public Vector3 GetTopPosition() => Position + new Vector3(0, GetTopExtents(false), 0);

    public Vector3 GetCenterPosition() => Position;

    public float GetLevitateHeight() => Levitate ? levitateHeight : 0;

    /// <summary>The box that it would cover at this position.</summary>
    internal Box BoxAt(Vector3 position) => new(
        position.AsVector2() - new Vector2(GetLeftExtents(false), GetBottomExtents(false)),
        position.AsVector2() + new Vector2(GetRightExtents(false), GetTopExtents(false)));

    /// <summary>The box that it covers, relative to its position, with the offset, rotation and scale of its state.</summary>
    protected virtual Box GetExtents(bool ignoreFlip)
    {
        var half = new Vector2(OwnSize.X, OwnSize.Y) / 2;
        var middle = GetStateOffset();
        if (IsMirrored && !ignoreFlip)
        {
            middle.X = -middle.X;
        }
        (half, middle) = GetStateRotation(ignoreFlip) switch
        {
            > 45 and < 135 => (new(half.Y, half.X), new(-middle.Y, middle.X)),
            > 225 and < 315 => (new(half.Y, half.X), new(middle.Y, -middle.X)),
            > 134 and < 226 => (half, -middle),
            _ => (half, middle),
        };
        return new((middle - half) * GetStateScale(), (middle + half) * GetStateScale());
    }

    protected void FitCollider(Vector2 size)
    {
        if (objectCollider is BoxCollider box)
        {
            box.Size = Vector2.Max(size, new(MinTouchSize));
        }
    }

    /// <summary>The box that the drawing covers, relative to its own origin.</summary>
    protected static Box GetPictureBounds(Sprite drawing)
    {
        var (min, max) = drawing.picture?.Bounds ?? default;
        var scale = drawing.Object.LocalScale;
        return new(min * scale, max * scale);
    }

    /// <summary>Centres the drawing on the object, and fits the shadow, the foot and the collider to it.</summary>
    private void FitToDrawing()
    {
        if (Drawing is not { } drawing)
        {
            return;
        }
        objectSize = OwnSize;
        drawing.Object.LocalPosition -= new Vector3(GetPictureBounds(drawing).Center, 0);
        var foot = new Vector3(0, -objectSize.Y / 2, 0);
        if (physicalDetector is not null)
        {
            physicalDetector.Object.LocalPosition = foot;
        }
        if (shadow?.picture is { } shadowPicture)
        {
            float width = objectSize.X / shadowPicture.Bounds.Size.X;
            shadow.Object.LocalPosition = foot;
            shadow.Object.LocalScale = new(width, MathF.Min(width, MaxShadowHeight));
        }
        FitCollider(new(objectSize.X, objectSize.Y));
    }

    private Vector3 SizeIn(float rotation, float scale)
    {
        var size = OwnSize;
        return (IsSideways(rotation) ? new(size.Y, size.X, size.Z) : size) * scale;
    }

    private static bool IsSideways(float angle) => angle is > 45 and < 135 or > 225 and < 315;
}
