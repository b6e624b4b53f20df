namespace Marigold.Game;

/// <summary>The light that a lamp, a curtain or a blind adds to its area while it is on.</summary>
public sealed class LightContribution
{
    private Area? area;
    private float intensity;

    public bool IsOn { get; private set; }

    /// <summary>Registers the light with its area.</summary>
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
