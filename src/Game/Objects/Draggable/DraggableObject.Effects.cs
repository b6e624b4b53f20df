using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What is seen and heard about it as long as a state lasts, or as long as somebody wants it to.
public abstract partial class DraggableObject
{
    private readonly Dictionary<string, ParticleEffect> enhanceEffects = [];

    /// <summary>Its lasting effects, of which one plays at a time.</summary>
    protected virtual IEnumerable<ParticleEffect?> LoopEffects => Looks?.LoopEffects.All ?? [];

    /// <summary>On what lasting effects hang, so that they are seen in front of it.</summary>
    protected virtual SceneObject LastingHome => Axis;

    /// <summary>How large they are.</summary>
    protected virtual float LastingScale => 1;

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

    public virtual void RefreshLoopSound()
    {
        StopSound();
        PlaySound(GetCurrentLoopSound(), loop: true);
    }

    /// <summary>Attaches a lasting effect under a key, which holds only one, until it is removed by that key.</summary>
    public void AddEnhanceEffect(string key, ParticleEffect? effect) => AddEnhanceEffect(key, effect, Axis.Position);

    /// <param name="home">On what it hangs, if it doesn't go up and down with the body.</param>
    public void AddEnhanceEffect(string key, ParticleEffect? effect, Vector3 position, SceneObject? home = null)
    {
        if (key != "" && effect.Exists() && !enhanceEffects.ContainsKey(key))
        {
            var lasting = Stage.SpawnFromPool(effect, home ?? LastingHome, position, effect.Object.Turn);
            lasting.Object.LocalScale = new(LastingScale);
            enhanceEffects.Add(key, lasting);
        }
    }

    public void RemoveEnhanceEffect(string key)
    {
        if (enhanceEffects.Remove(key, out var effect))
        {
            effect.Stop(); // flames die down, and go back to the pool by themselves
        }
    }

    public override void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectHome, Axis.Position);

    public override void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, Axis.Position);

    protected virtual ParticleEffect? GetCurrentLoopEffect() => Looks is { } looks ? Current(looks.LoopEffects) : null;

    protected virtual Sound? GetCurrentLoopSound() => Looks is { } looks ? Current(looks.LoopSounds) : null;
}
