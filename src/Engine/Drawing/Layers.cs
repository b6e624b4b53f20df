namespace Marigold.Engine;

/// <summary>
/// Sets the drawing order of an object's parts, at any depth below it. The object itself can be in the list, too. Then the parts listed
/// before it are behind it, also for touches.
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
