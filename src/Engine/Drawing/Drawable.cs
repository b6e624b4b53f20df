namespace Marigold.Engine;

/// <summary>A component that draws something. Its drawing order counts within the sorting group around it.</summary>
public abstract class Drawable : Component
{
    private SortingGroup? group;

    /// <summary>A drawable with a higher order is drawn in front, whatever its depth.</summary>
    public int order;

    /// <summary>Whether it leaves its sorting group for the next outer one, such as a shadow that stays on the ground.</summary>
    public bool outsideGroup;

    /// <summary>Added to the order by motions.</summary>
    internal int OrderOffset { get; set; }

    internal int OrderNow => order + OrderOffset;

    internal float Depth { get; private set; }

    internal virtual SortingLayer Layer => SortingLayer.Default;

    internal abstract void Draw(in DrawingPass pass);

    internal void ReadDepth() => Depth = Object.Position.Z;

    protected internal override void OnEnable()
    {
        group = DrawingOrder.GroupAround(this);
        if (group is null)
        {
            Stage.Drawing.Add(this);
        }
        else
        {
            group.Add(this);
        }
    }

    protected internal override void OnDisable()
    {
        if (group is null)
        {
            Stage.Drawing.Remove(this);
        }
        else
        {
            group.Remove(this);
        }
    }

    protected internal override void OnParentChanged()
    {
        if (DrawingOrder.GroupAround(this) != group)
        {
            OnDisable();
            OnEnable();
        }
    }
}
