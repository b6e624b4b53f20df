namespace Marigold.Engine;

/// <summary>Puts the pictures of a figure into one order, whatever they hang on.</summary>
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
