namespace Marigold.Engine;

/// <summary>Something that has its place in the order of drawing, within the group around it.</summary>
public abstract class Drawable : Component
{
    private SortingGroup? group;

    /// <summary>The higher, the nearer to the viewer, whatever the depth.</summary>
    public int order;

    /// <summary>Drawn outside of the group in which it hangs, such as a shadow that stays on the ground.</summary>
    public bool apart;

    /// <summary>What motions add to the order.</summary>
    internal int Lift { get; set; }

    internal int OrderNow => order + Lift;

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
