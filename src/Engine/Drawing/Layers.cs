namespace Marigold.Engine;

/// <summary>Draws the pictures of a figure in this order, wherever in its tree they hang.</summary>
public sealed class Layers : Component
{
    [Main] public List<Drawable> BackToFront
    {
        get;
        set
        {
            field = value;
            for (int i = 0; i < value.Count; i++)
            {
                value[i].order = i;
            }
        }
    } = [];
}
