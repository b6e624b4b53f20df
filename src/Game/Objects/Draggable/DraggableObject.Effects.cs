using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Lasting effects and sounds: those of the current state, and effects that are attached until they are removed.
public abstract partial class DraggableObject
{
    private readonly Dictionary<string, ParticleEffect> enhanceEffects = [];

    /// <summary>The looping effects of all states. One of them plays at a time.</summary>
    protected virtual IEnumerable<ParticleEffect?> LoopEffects => Looks?.LoopEffects.All ?? [];

    /// <summary>The parent of attached effects, chosen so that they are drawn in front of the object.</summary>
    protected virtual SceneObject AttachedEffectParent => Axis;

    /// <summary>The scale of attached effects.</summary>
    protected virtual float AttachedEffectScale => 1;

    public virtual void RefreshLoopEffects()
    {
        StopLoopEffects();
        PlayEffect(GetCurrentLoopEffect(), loop: true);
    }

    protected void StopLoopEffects()
    {
        foreach (var effect in LoopEffects)
        {
            StopEffect(effect, clear: false);
        }
    }

    /// <summary>Plays the sound of the current state. If it has none, what a tap has started plays on, such as a music box.</summary>
    public virtual void RefreshLoopSound()
    {
        var sound = GetCurrentLoopSound();
        if (sound is not null || AudioSource.playWhenShown) // only the sounds of states start again when the object is shown
        {
            StopSound();
            PlaySound(sound, loop: true);
        }
    }

    /// <summary>Attaches an effect until it is removed by the same key. Does nothing if that key is in use.</summary>
    public void AddEnhanceEffect(string key, ParticleEffect? effect) => AddEnhanceEffect(key, effect, Axis.Position);

    /// <param name="parent">The parent, for an effect that doesn't move up and down with the body.</param>
    public void AddEnhanceEffect(string key, ParticleEffect? effect, Vector3 position, SceneObject? parent = null)
    {
        if (key != "" && effect.Exists() && !enhanceEffects.ContainsKey(key))
        {
            var lasting = Stage.SpawnFromPool(effect, parent ?? AttachedEffectParent, position, effect.Object.Turn);
            lasting.Object.LocalScale = new(AttachedEffectScale);
            if (parent is null)
            {
                lasting.Object.LocalTurn = effect.Object.LocalTurn; // the body may be lying or swinging now
            }
            enhanceEffects.Add(key, lasting);
        }
    }

    public void RemoveEnhanceEffect(string key)
    {
        if (enhanceEffects.Remove(key, out var effect))
        {
            effect.Stop(); // flames die down, and then return to the pool by themselves
        }
    }

    public override void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectParent, Axis.Position);

    public override void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, Axis.Position);

    protected virtual ParticleEffect? GetCurrentLoopEffect() => Looks is { } looks ? Current(looks.LoopEffects) : null;

    protected virtual Sound? GetCurrentLoopSound() => Looks is { } looks ? Current(looks.LoopSounds) : null;
}
