using System.Numerics;

namespace Marigold.Engine;

/// <summary>Lights the world, but not the interface: everywhere like the day, or around its object like a lamp.</summary>
public sealed class Light : SwitchableComponent
{
    /// <summary>The nights of picture books are blue.</summary>
    private static readonly Color Moonlight = new(0.5f, 0.54f, 0.8f);
    private static readonly Color Darkness = new(0, 0, 0);

    /// <summary>With 1 all is as bright as it was drawn; with a half it is a moonlit night.</summary>
    public float intensity = 1;

    /// <summary>How far a lamp reaches; 0 for the day.</summary>
    public float radius;

    /// <summary>That of a lamp.</summary>
    public Color color = new(1, 0.91f, 0.72f);

    internal void Shine(in DrawingPass pass)
    {
        if (radius <= 0)
        {
            pass.List.Daylight = intensity < 0.5f
                ? Color.Lerp(Darkness, Moonlight, MathF.Max(intensity, 0) * 2)
                : Color.Lerp(Moonlight, Color.White, MathF.Min(intensity, 1) * 2 - 1);
        }
        else if (intensity > 0)
        {
            var box = Box.Around(Vector2.Zero, new(radius * 2, radius * 2));
            pass.List.AddLight(box, Object.ToWorld * pass.WorldToView, color.WithAlpha(intensity));
        }
    }

    protected internal override void OnEnable() => Stage.Drawing.Add(this);

    protected internal override void OnDisable() => Stage.Drawing.Remove(this);
}
