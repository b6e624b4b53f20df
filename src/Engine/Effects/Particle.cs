using System.Numerics;

namespace Marigold.Engine;

/// <summary>A single particle of an effect, such as a heart or a drop.</summary>
internal struct Particle
{
    public Picture Picture;
    public Color Color;

    /// <summary>The position relative to the object that the effect moves with, or to the world.</summary>
    public Vector2 At;
    public Vector2 Speed;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    public float Spin;

    /// <summary>Where its sway, tumble or circle starts, as a fraction of a full cycle, so that no two particles move alike.</summary>
    public float Phase;
}
