/*
 * Picks the particle effect and the sound for each moment of a touch, anew at each call, so a
 * changed useGlobalSettings counts from the next one on. The touch code calls the getters in pairs
 * and plays what they return: touch start on press, drag start once a touch becomes a drag, then
 * drag end or click before touch end on release. Subclasses supply the shared sets and can
 * override single getters.
 */
using Marigold.Engine;

namespace Marigold.Game;

// Effects and sounds of a touch: the object's own, or those that all objects of its kind share.
public abstract partial class DraggableObject
{
    /// <summary>The touch effects that all objects of its kind share.</summary>
    protected abstract TouchShots<TemplateRef> EffectsOfKind { get; }

    /// <summary>The touch sounds that all objects of its kind share.</summary>
    protected abstract TouchShots<Sound> SoundsOfKind { get; }

    protected virtual ParticleEffect? GetTouchStartEffect() => Choose(objectShotEffects.TouchStart, EffectsOfKind.TouchStart);

    protected virtual ParticleEffect? GetTouchEndEffect() => Choose(objectShotEffects.TouchEnd, EffectsOfKind.TouchEnd);

    protected virtual ParticleEffect? GetDragStartEffect() => Choose(objectShotEffects.DragStart, EffectsOfKind.DragStart);

    protected virtual ParticleEffect? GetDragEndEffect() => Choose(objectShotEffects.DragEnd, EffectsOfKind.DragEnd);

    /// <summary>
    /// Not asked for while the click cooldown runs, so quick repeated taps stay without it.
    /// </summary>
    protected virtual ParticleEffect? GetClickEffect() => Choose(objectShotEffects.Click, EffectsOfKind.Click);

    protected virtual ParticleEffect? GetDropEffect() => Choose(objectShotEffects.Drop, EffectsOfKind.Drop);

    protected virtual Sound? GetTouchStartSound() => Choose(objectShotSounds.TouchStart, SoundsOfKind.TouchStart);

    protected virtual Sound? GetTouchEndSound() => Choose(objectShotSounds.TouchEnd, SoundsOfKind.TouchEnd);

    protected virtual Sound? GetDragStartSound() => Choose(objectShotSounds.DragStart, SoundsOfKind.DragStart);

    protected virtual Sound? GetDragEndSound() => Choose(objectShotSounds.DragEnd, SoundsOfKind.DragEnd);

    protected virtual Sound? GetClickSound() => Choose(objectShotSounds.Click, SoundsOfKind.Click);

    protected virtual Sound? GetDropSound() => Choose(objectShotSounds.Drop, SoundsOfKind.Drop);

    /// <summary>
    /// The flag alone decides: if the kind has no effect, the result is null even when the object
    /// has its own.
    /// </summary>
    private ParticleEffect? Choose(ParticleEffect? own, TemplateRef? ofKind) =>
        objectShotEffects.useGlobalSettings ? ofKind?.Find<ParticleEffect>() : own;

    /// <summary>
    /// Sounds have their own flag, so an object can share its kind's effects and still keep its own
    /// sounds.
    /// </summary>
    private Sound? Choose(Sound? own, Sound? ofKind) => objectShotSounds.useGlobalSettings ? ofKind : own;
}
