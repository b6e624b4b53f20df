namespace Marigold.Engine;

/// <summary>The main light of the world, from deep night to full day. It doesn't affect the interface.</summary>
public sealed class DayLight : SwitchableComponent
{
    /// <summary>The colours of the light at evenly spaced intensities from 0 to 1: night, dusk and day.</summary>
    public Color[] colors =
    [
        new(0.17f, 0.19f, 0.50f),
        new(0.29f, 0.31f, 0.66f),
        new(0.42f, 0.43f, 0.80f),
        new(0.90f, 0.72f, 0.78f),
        Color.White,
    ];

    /// <summary>From 0 for the darkest night to 1 for full day.</summary>
    [Main] public float Intensity { get; set; } = 1;

    /// <summary>The current colour of the light.</summary>
    public Color Color
    {
        get
        {
            float position = Math.Clamp(Intensity, 0, 1) * (colors.Length - 1);
            int before = Math.Min((int)position, colors.Length - 2);
            return Color.Lerp(colors[before], colors[before + 1], position - before);
        }
    }

    protected internal override void OnEnable() => Stage.Drawing.DayLight = this;

    protected internal override void OnDisable()
    {
        if (Stage.Drawing.DayLight == this)
        {
            Stage.Drawing.DayLight = null;
        }
    }
}
