using System.Numerics;

namespace Marigold.Engine;

/// <summary>One heart, drop or star of an effect.</summary>
internal struct Particle
{
    public Picture Picture;
    public Color Color;

    /// <summary>Counted from what the effect moves with.</summary>
    public Vector2 At;
    public Vector2 Speed;
    public float Age;
    public float Life;
    public float Size;
    public float Turn;
    public float Spin;

    /// <summary>Where its swaying, tumbling or circling began, as a share of a turn, so that no two move alike.</summary>
    public float Phase;
}
