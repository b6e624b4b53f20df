namespace Marigold.Game;

/// <summary>What a lamp, a curtain or a blind adds to the light of its area while it is on.</summary>
public sealed class LightShare
{
    private Area? area;
    private float intensity;

    public bool IsOn { get; private set; }

    /// <summary>The area learns how much this can give.</summary>
    public void Begin(Area? area, float intensity)
    {
        (this.area, this.intensity) = (area, intensity);
        area?.InitPropLight(intensity);
    }

    public void Set(bool isOn)
    {
        if (isOn == IsOn)
        {
            return;
        }
        IsOn = isOn;
        if (isOn)
        {
            area?.AddPropLight(intensity);
        }
        else
        {
            area?.RemovePropLight(intensity);
        }
    }
}
