using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A glow that is only a sprite. The higher its intensity, the more opaque it is.</summary>
public sealed class FakeLight : EnvironmentObject
{
    [OwnPart] public Sprite sprite = null!;

    private Color? baseColor;

    public void SetIntensity(float intensity)
    {
        if (baseColor is { } full)
        {
            sprite.color = sprite.color.WithAlpha(full.A * Math.Clamp(intensity, 0, 1));
        }
    }

    protected override void OnObjectAwake() => baseColor = sprite.color;
}
