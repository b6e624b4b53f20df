using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Somebody drawn in one piece, with another picture for another state: animals and spirits.</summary>
public abstract partial class Creature : Character
{
    /// <summary>The body.</summary>
    [Required] public Sprite? sprite;
    public DrawnFace? face;

    /// <summary>Its size is that of its drawing.</summary>
    protected Creature()
    {
        objectSize = default;
    }

    protected abstract StateLooks Looks { get; }

    protected override Sprite? Drawing => sprite;

    protected override IEnumerable<ParticleEffect?> LoopEffects => Looks.LoopEffects.All;

    public override Vector2 GetStateOffset() => Looks.Offsets.Of(State);

    public override float GetStateScale() => Looks.Scales.Of(State);

    public override float GetTouchingScale() => Looks.Scales.touching;

    public override float GetStateRotation(bool ignoreFlip) => Mirrored(Looks.Rotations.Of(State), ignoreFlip);

    public override float GetTouchingRotation(bool ignoreFlip) => Mirrored(Looks.Rotations.touching, ignoreFlip);

    protected override ParticleEffect? GetCurrentLoopEffect() => Current(Looks.LoopEffects);

    protected override Sound? GetCurrentLoopSound() => Current(Looks.LoopSounds);

    private float Mirrored(float angle, bool ignoreFlip) => IsMirrored && !ignoreFlip ? 360 - angle : angle;
}
