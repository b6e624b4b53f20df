using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What sparkles and sounds about it: at the moments of a touch, as long as a state lasts, or as long as somebody wants it to.
public abstract partial class LivelyObject
{
    private readonly Dictionary<string, ParticleEffect> enhanceEffects = [];

    /// <summary>What is seen when any of its kind is touched.</summary>
    protected abstract TouchShots<TemplateRef> EffectsOfKind { get; }

    /// <summary>What is heard then.</summary>
    protected abstract TouchShots<Sound> SoundsOfKind { get; }

    /// <summary>Its lasting effects, of which one plays at a time.</summary>
    protected virtual IEnumerable<ParticleEffect?> LoopEffects => [];

    protected virtual ParticleEffect? GetCurrentLoopEffect() => null;

    protected virtual Sound? GetCurrentLoopSound() => null;

    public void RefreshLoopEffects()
    {
        foreach (var effect in LoopEffects)
        {
            StopEffect(effect, clear: false);
        }
        PlayEffect(GetCurrentLoopEffect(), loop: true);
    }

    public void RefreshLoopSound()
    {
        StopSound();
        PlaySound(GetCurrentLoopSound(), loop: true);
    }

    /// <summary>Lets an effect go with it until it is removed by the same key, at which there is only one.</summary>
    public void AddEnhanceEffect(string key, ParticleEffect? effect) => AddEnhanceEffect(key, effect, Axis.Position);

    public void AddEnhanceEffect(string key, ParticleEffect? effect, Vector3 position)
    {
        if (key != "" && effect.Exists() && !enhanceEffects.ContainsKey(key))
        {
            enhanceEffects.Add(key, Stage.SpawnFromPool(effect, Axis, position, effect.Object.Turn));
        }
    }

    public void RemoveEnhanceEffect(string key)
    {
        if (enhanceEffects.Remove(key, out var effect))
        {
            effect.ReturnToPool();
        }
    }

    public override void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectHome, Axis.Position);

    public override void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, Axis.Position);

    protected override ParticleEffect? GetTouchStartEffect() => Choose(objectShotEffects.touchStart, EffectsOfKind.TouchStart);

    protected override ParticleEffect? GetTouchEndEffect() => Choose(objectShotEffects.touchEnd, EffectsOfKind.TouchEnd);

    protected override ParticleEffect? GetDragStartEffect() => Choose(objectShotEffects.dragStart, EffectsOfKind.DragStart);

    protected override ParticleEffect? GetDragEndEffect() => Choose(objectShotEffects.dragEnd, EffectsOfKind.DragEnd);

    protected override ParticleEffect? GetClickEffect() => Choose(objectShotEffects.click, EffectsOfKind.Click);

    protected override ParticleEffect? GetDropEffect() => Choose(objectShotEffects.drop, EffectsOfKind.Drop);

    protected override Sound? GetTouchStartSound() => Choose(objectShotSounds.touchStart, SoundsOfKind.TouchStart);

    protected override Sound? GetTouchEndSound() => Choose(objectShotSounds.touchEnd, SoundsOfKind.TouchEnd);

    protected override Sound? GetDragStartSound() => Choose(objectShotSounds.dragStart, SoundsOfKind.DragStart);

    protected override Sound? GetDragEndSound() => Choose(objectShotSounds.dragEnd, SoundsOfKind.DragEnd);

    protected override Sound? GetClickSound() => Choose(objectShotSounds.click, SoundsOfKind.Click);

    protected override Sound? GetDropSound() => Choose(objectShotSounds.drop, SoundsOfKind.Drop);

    private ParticleEffect? Choose(ParticleEffect? own, TemplateRef? ofKind) =>
        objectShotEffects.useGlobalSettings ? ofKind?.Find<ParticleEffect>() : own;

    private Sound? Choose(Sound? own, Sound? ofKind) => objectShotSounds.useGlobalSettings ? ofKind : own;
}
