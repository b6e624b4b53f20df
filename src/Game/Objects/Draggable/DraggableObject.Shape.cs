using System.Numerics;

namespace Marigold.Game;

// How large it is, counted from its middle. The kinds know their turned and mirrored shapes.
public abstract partial class DraggableObject
{
    /// <summary>Its size while nothing about it is special.</summary>
    protected virtual Vector3 OwnSize => objectSize;

    public virtual Vector3 GetSize() => OwnSize;

    public virtual float GetTopExtents(bool ignoreFlip) => OwnSize.Y / 2;

    public virtual float GetBottomExtents(bool ignoreFlip) => OwnSize.Y / 2;

    public virtual float GetLeftExtents(bool ignoreFlip) => OwnSize.X / 2;

    public virtual float GetRightExtents(bool ignoreFlip) => OwnSize.X / 2;

    /// <summary>The point on which it stands.</summary>
    public Vector3 GetBasePosition() => Position - new Vector3(0, GetBottomExtents(false), 0);

    public Vector3 GetBaseLocalPosition() => LocalPosition - new Vector3(0, GetBottomExtents(false), 0);

    public Vector3 GetTopPosition() => Position + new Vector3(0, GetTopExtents(false), 0);

    public Vector3 GetCenterPosition() => Position;

    public float GetLevitateHeight() => Levitate ? levitateHeight : 0;
}
