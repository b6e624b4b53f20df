namespace Marigold.Engine;

/// <summary>
/// Draws the pictures of a figure in this order, wherever in its tree they hang. Where the figure itself
/// stands in the list, there a finger feels it: what lies behind is in nobody's way.
/// </summary>
public sealed class Layers : Component
{
    [Main]
    public List<Drawable> BackToFront
    {
        get;
        set
        {
            field = value;
            int self = Math.Max(value.FindIndex(layer => layer.Object == Object), 0);
            for (int i = 0; i < value.Count; i++)
            {
                if (value[i].Object != Object)
                {
                    value[i].order = i - self;
                }
            }
        }
    } = [];
}
