using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard at the moments of a touch. People, animals, spirits and things add what all of their kind have in common.
public abstract partial class DraggableObject
{
    protected virtual ParticleEffect? GetTouchStartEffect() => objectShotEffects.touchStart;

    protected virtual ParticleEffect? GetTouchEndEffect() => objectShotEffects.touchEnd;

    protected virtual ParticleEffect? GetDragStartEffect() => objectShotEffects.dragStart;

    protected virtual ParticleEffect? GetDragEndEffect() => objectShotEffects.dragEnd;

    protected virtual ParticleEffect? GetClickEffect() => objectShotEffects.click;

    protected virtual ParticleEffect? GetDropEffect() => objectShotEffects.drop;

    protected virtual Sound? GetTouchStartSound() => objectShotSounds.touchStart;

    protected virtual Sound? GetTouchEndSound() => objectShotSounds.touchEnd;

    protected virtual Sound? GetDragStartSound() => objectShotSounds.dragStart;

    protected virtual Sound? GetDragEndSound() => objectShotSounds.dragEnd;

    protected virtual Sound? GetClickSound() => objectShotSounds.click;

    protected virtual Sound? GetDropSound() => objectShotSounds.drop;
}
