using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// The area of an object for triggers, queries and touches. It follows the position, turn, scale and mirroring of the object.
/// </summary>
public abstract class Collider : SwitchableComponent
{
    private const int Outdated = -1;

    private ColliderShape shape;
    private int placedStamp = Outdated;
    private Body? body;
    private bool knowsBody;

    private protected Collider(ColliderShape shape)
    {
        this.shape = shape;
    }

    /// <summary>Shifts the area in the object's local space.</summary>
    public Vector2 Offset
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                placedStamp = Outdated;
            }
        }
    }

    /// <summary>Objects are notified of an overlap only if at least one of the two colliders is a trigger.</summary>
    public bool IsTrigger
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                placedStamp = Outdated;
            }
        }
    }

    /// <summary>The bounding box in the world, also while the collider is switched off.</summary>
    public Box Bounds => Shape.Bounds;

    /// <summary>The shape in the world, up to date with the object's placement.</summary>
    internal ColliderShape Shape
    {
        get
        {
            UpdateShape();
            return shape;
        }
    }

    /// <summary>The nearest body on the object or above it. Colliders of the same body never trigger each other.</summary>
    internal Body? Body
    {
        get
        {
            if (!knowsBody)
            {
                body = Object.GetInParents<Body>();
                knowsBody = true;
            }
            return body;
        }
    }

    /// <summary>The index in the <see cref="ColliderTable"/>, or -1 while the collider is switched off.</summary>
    internal int Slot { get; set; } = -1;
    internal bool IsOn => Slot >= 0 && !IsDestroyed;

    /// <summary>Whether anything about it has changed since the last step.</summary>
    internal bool HasChanged { get; set; }

    /// <summary>Whether it was switched off since the last step, even if only for a moment.</summary>
    internal bool HasBeenOff { get; set; }

    /// <summary>Whether a point of the world is in the area or on its edge, also while the collider is switched off.</summary>
    public bool Contains(Vector2 point) => Shape.Contains(point);

    /// <summary>Returns where a line enters the area, or its start if that is inside. Also works while the collider is off.</summary>
    public Vector2? EntryOf(Vector2 from, Vector2 to)
    {
        var line = new LineCut(from, to);
        return Shape.Cut(ref line) ? line.Entry : null;
    }

    /// <summary>Makes triggers report it again, also those that it is already in. Does nothing while the collider is switched off.</summary>
    public void Refresh()
    {
        if (Enabled)
        {
            Enabled = false;
            Enabled = true;
        }
    }

    private protected void Reshape(ColliderShape shape)
    {
        this.shape = shape;
        placedStamp = Outdated;
    }

    /// <summary>Updates the shape if the object has moved.</summary>
    internal void UpdateShape()
    {
        if (placedStamp == Object.PlacementStamp)
        {
            return;
        }
        shape.Place(Object.ToWorld, Offset);
        placedStamp = Object.PlacementStamp;
        if (IsOn)
        {
            Stage.Physics.Changed(this, shape.Bounds);
        }
    }

    internal void ForgetBody()
    {
        knowsBody = false;
        placedStamp = Outdated;
    }

    protected internal override void OnEnable()
    {
        ForgetBody();
        Stage.Physics.Add(this);
    }

    protected internal override void OnDisable() => Stage.Physics.Remove(this);

    protected internal override void OnParentChanged() => ForgetBody();
}
