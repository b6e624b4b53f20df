using System.Numerics;

namespace Marigold.Engine;

/// <summary>
/// The area that an object covers for triggers, queries and fingers. It follows its object through any turn, scale and mirroring.
/// </summary>
public abstract class Collider : SwitchableComponent
{
    private const int Outdated = -1;

    private Figure figure;
    private int placedStamp = Outdated;
    private Vector2 offset;
    private bool isTrigger;
    private Body? body;
    private bool knowsBody;

    private protected Collider(Figure figure)
    {
        this.figure = figure;
    }

    /// <summary>Moves the area in the object's own space.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (offset != value)
            {
                offset = value;
                placedStamp = Outdated;
            }
        }
    }

    /// <summary>Two colliders tell their objects that they meet only if one of them is a trigger.</summary>
    public bool IsTrigger
    {
        get => isTrigger;
        set
        {
            if (isTrigger != value)
            {
                isTrigger = value;
                placedStamp = Outdated;
            }
        }
    }

    /// <summary>The upright rectangle around the area in the world, also while the collider is off.</summary>
    public Box Bounds => Figure.Bounds;

    /// <summary>What it covers at this moment.</summary>
    internal Figure Figure
    {
        get
        {
            Settle();
            return figure;
        }
    }

    /// <summary>The nearest body on the object or above it: colliders of the same body never meet.</summary>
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

    /// <summary>Its number in the table of the colliders that are on.</summary>
    internal int Slot { get; set; } = -1;
    internal bool IsOn => Slot >= 0 && !IsDestroyed;

    /// <summary>Something about it changed since the last step.</summary>
    internal bool HasChanged { get; set; }

    /// <summary>It was switched off since the last step, perhaps only for a moment.</summary>
    internal bool HasBeenOff { get; set; }

    /// <summary>Whether a point of the world lies in the area or on its edge, also while the collider is off.</summary>
    public bool Contains(Vector2 point) => Figure.Contains(point);

    /// <summary>Where a line enters the area, or its start if that lies inside; none if it passes by. Also while the collider is off.</summary>
    public Vector2? EntryOf(Vector2 from, Vector2 to)
    {
        var line = new LineCut(from, to);
        return Figure.Cut(ref line) ? line.Entry : null;
    }

    private protected void Reshape(Figure figure)
    {
        this.figure = figure;
        placedStamp = Outdated;
    }

    /// <summary>Catches up with its object; costs next to nothing if that hasn't moved.</summary>
    internal void Settle()
    {
        if (placedStamp == Object.PlacementStamp)
        {
            return;
        }
        figure.Place(Object.ToWorld, offset);
        placedStamp = Object.PlacementStamp;
        if (IsOn)
        {
            Stage.Physics.Changed(this, figure.Bounds);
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
