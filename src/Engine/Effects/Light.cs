namespace Marigold.Engine;

/// <summary>A lamp, a fire or a lit window. It lights the area around it at night, and has no effect by day.</summary>
public sealed class Light : SwitchableComponent
{
    private float phase;

    /// <summary>The colour in the centre of the light.</summary>
    public Color color = new(1, 0.86f, 0.66f);

    /// <summary>How far the light reaches.</summary>
    public float radius = 450;

    /// <summary>How strongly it flickers, from 0 to 1.</summary>
    public float flicker;

    /// <summary>From 0 for off to 1 for full strength.</summary>
    [Main] public float Intensity { get; set; } = 1;

    internal void Draw(in DrawingPass pass)
    {
        float time = (float)(Stage.Clock.Now % 1000) + phase;
        float waver = MathF.Sin(time * 7) * 0.5f + MathF.Sin(time * 17) * 0.3f + MathF.Sin(time * 29) * 0.2f;
        float strength = Math.Clamp(Intensity, 0, 1) * (1 - flicker * (0.5f + waver / 2));
        var toView = Object.ToWorld * pass.WorldToView;
        float size = radius * MathF.Abs(Object.Scale.Y) * (1 + flicker * waver / 4);
        pass.List.AddLight(toView.Translation, size, color.WithAlpha(strength));
    }

    protected internal override void OnEnable()
    {
        phase = Stage.Drawing.Random.Range(0f, 100f);
        Stage.Drawing.Add(this);
    }

    protected internal override void OnDisable() => Stage.Drawing.Remove(this);
}
