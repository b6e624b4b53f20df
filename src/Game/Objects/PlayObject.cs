using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What everything in the game has in common, from a spoon to a dialog: it prepares itself once, listens while it is active, plays
/// effects and short sounds, and leaves no timer behind.
/// </summary>
public abstract class PlayObject : GameListener
{
    private bool isSetUp;

    /// <summary>The layer of all objects of its kind.</summary>
    protected abstract int HomeLayer { get; }

    /// <summary>The parent of its effects, unless a call names another one.</summary>
    protected abstract SceneObject? EffectHome { get; }

    /// <summary>The name of this component's delayed calls.</summary>
    protected internal Tag DelayedCall => TagOf("_delayed-call");

    /// <summary>Plays a copy of an effect at the object.</summary>
    public virtual void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectHome, Position);

    public virtual void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, Position);

    public void PlayShotEffect(ParticleEffect? effect, Vector3 position) => PlayShotEffect(effect, EffectHome, position);

    public void PlayShotEffect(ParticleEffect? effect, SceneObject? parent, Vector3 position)
    {
        if (effect.Exists())
        {
            Stage.SpawnFromPool(effect, parent, position, effect.Object.Turn);
        }
    }

    /// <summary>Plays an effect that is a part of the object.</summary>
    public void PlayEffect(ParticleEffect? effect, bool loop)
    {
        if (effect.Exists())
        {
            effect.playWhenShown = loop;
            effect.Play();
        }
    }

    /// <summary>Stops such an effect. With clear its particles vanish at once, else they live out their time.</summary>
    public void StopEffect(ParticleEffect? effect, bool clear)
    {
        if (effect.Exists())
        {
            effect.playWhenShown = false;
            effect.Stop(clear);
        }
    }

    public void PlayShotSound(Sound? clip) => GameManager.PlayShotSound(clip);

    /// <summary>Stops its tweens and delayed calls.</summary>
    public virtual void KillTweens()
    {
        Stage.Tweens.Kill(Object.Id);
        Stage.Tweens.Kill(DelayedCall);
    }

    /// <summary>Cancels its invocations.</summary>
    public virtual void CancelActions() => CancelInvokes();

    /// <summary>Before the object is set up, an operation only changes what it will start with.</summary>
    protected bool IsTooEarly<T>(ref T starter, T value)
    {
        if (!isSetUp)
        {
            starter = value;
        }
        return !isSetUp;
    }

    /// <summary>The one-time set-up.</summary>
    protected virtual void InitObject() => Object.Layer = HomeLayer;

    protected virtual void OnObjectAwake()
    {
    }

    protected virtual void OnObjectEnable()
    {
    }

    protected virtual void OnObjectStart()
    {
    }

    protected virtual void OnObjectDisable()
    {
    }

    protected virtual void OnObjectDestroy()
    {
    }

    protected override void OnAwake()
    {
        InitObject();
        isSetUp = true;
        OnObjectAwake();
    }

    protected override void OnEnable() => OnObjectEnable();

    protected override void OnStart() => OnObjectStart();

    protected override void OnDisable() => OnObjectDisable();

    protected override void OnDestroy()
    {
        CancelActions();
        KillTweens();
        OnObjectDestroy();
    }
}
