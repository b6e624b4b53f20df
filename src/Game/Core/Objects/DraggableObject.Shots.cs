using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard at the moments of a touch: the thing's own effects and sounds, or those that all of its kind have.
public abstract partial class DraggableObject
{
    /// <summary>What is seen when any of its kind is touched.</summary>
    protected abstract TouchShots<TemplateRef> EffectsOfKind { get; }

    /// <summary>What is heard then.</summary>
    protected abstract TouchShots<Sound> SoundsOfKind { get; }

    protected virtual ParticleEffect? GetTouchStartEffect() => Choose(objectShotEffects.touchStart, EffectsOfKind.TouchStart);

    protected virtual ParticleEffect? GetTouchEndEffect() => Choose(objectShotEffects.touchEnd, EffectsOfKind.TouchEnd);

    protected virtual ParticleEffect? GetDragStartEffect() => Choose(objectShotEffects.dragStart, EffectsOfKind.DragStart);

    protected virtual ParticleEffect? GetDragEndEffect() => Choose(objectShotEffects.dragEnd, EffectsOfKind.DragEnd);

    protected virtual ParticleEffect? GetClickEffect() => Choose(objectShotEffects.click, EffectsOfKind.Click);

    protected virtual ParticleEffect? GetDropEffect() => Choose(objectShotEffects.drop, EffectsOfKind.Drop);

    protected virtual Sound? GetTouchStartSound() => Choose(objectShotSounds.touchStart, SoundsOfKind.TouchStart);

    protected virtual Sound? GetTouchEndSound() => Choose(objectShotSounds.touchEnd, SoundsOfKind.TouchEnd);

    protected virtual Sound? GetDragStartSound() => Choose(objectShotSounds.dragStart, SoundsOfKind.DragStart);

    protected virtual Sound? GetDragEndSound() => Choose(objectShotSounds.dragEnd, SoundsOfKind.DragEnd);

    protected virtual Sound? GetClickSound() => Choose(objectShotSounds.click, SoundsOfKind.Click);

    protected virtual Sound? GetDropSound() => Choose(objectShotSounds.drop, SoundsOfKind.Drop);

    private ParticleEffect? Choose(ParticleEffect? own, TemplateRef? ofKind) =>
        objectShotEffects.useGlobalSettings ? ofKind?.Find<ParticleEffect>() : own;

    private Sound? Choose(Sound? own, Sound? ofKind) => objectShotSounds.useGlobalSettings ? ofKind : own;
}
