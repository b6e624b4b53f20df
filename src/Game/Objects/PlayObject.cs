using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Base of everything in the game, from a spoon to a dialog. It is set up once, can play effects and short sounds, and stops its
/// timers when it is destroyed.
/// </summary>
public abstract class PlayObject : GameListener
{
    /// <summary>The layer that the object is put on.</summary>
    protected abstract int ObjectLayer { get; }

    /// <summary>The default parent of its effects.</summary>
    protected abstract SceneObject? EffectParent { get; }

    /// <summary>The tag of this component's delayed calls.</summary>
    protected internal Tag DelayedCall => TagOf("_delayed-call");

    /// <summary>Whether the object has been set up.</summary>
    public bool IsInitObject { get; private set; }

    /// <summary>Sets the object up now, even if it isn't active yet. Otherwise that happens when it wakes.</summary>
    public void Init()
    {
        if (!IsInitObject)
        {
            InitObject();
            IsInitObject = true;
        }
    }

    /// <summary>Plays a copy of an effect at the object.</summary>
    public virtual void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectParent, Position);

    public virtual void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, Position);

    public void PlayShotEffect(ParticleEffect? effect, Vector3 position) => PlayShotEffect(effect, EffectParent, position);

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

    /// <summary>Stops an effect that is a part of the object. Its particles live out their time, unless they are cleared.</summary>
    public void StopEffect(ParticleEffect? effect, bool clear)
    {
        if (effect.Exists())
        {
            effect.playWhenShown = false;
            effect.Stop(clear);
        }
    }

    public virtual void PlayShotSound(Sound? clip) => GameManager.PlayShotSound(clip);

    /// <summary>Stops its tweens and delayed calls.</summary>
    public void KillTweens()
    {
        Stage.Tweens.Kill(Object.Id);
        Stage.Tweens.KillOf(this);
    }

    /// <summary>Cancels its invocations.</summary>
    public virtual void CancelActions() => CancelInvokes();

    /// <summary>Returns whether the object isn't set up yet, and in that case stores the value to start with.</summary>
    protected bool DeferUntilInit<T>(ref T starter, T value)
    {
        if (!IsInitObject)
        {
            starter = value;
        }
        return !IsInitObject;
    }

    /// <summary>The one-time set-up.</summary>
    protected virtual void InitObject() => Object.Layer = ObjectLayer;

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
        Init();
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
