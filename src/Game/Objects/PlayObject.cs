using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// What everything in the game has in common, from a spoon to a dialog: it prepares itself once, listens while it is active, plays
/// effects and short sounds, and leaves no timer behind.
/// </summary>
public abstract class PlayObject : GameListener
{
    /// <summary>The layer of all objects of its kind.</summary>
    protected abstract int HomeLayer { get; }

    /// <summary>The parent of its effects, unless a call names another one.</summary>
    protected abstract SceneObject? EffectHome { get; }

    /// <summary>The name of this component's delayed calls.</summary>
    protected internal Tag DelayedCall => TagOf("_delayed-call");

    /// <summary>It is set up, and works.</summary>
    public bool IsInitObject { get; private set; }

    /// <summary>Sets it up at once, also while it is not active yet. Waking does the same, unless it is done.</summary>
    public void Init()
    {
        if (!IsInitObject)
        {
            InitObject();
            IsInitObject = true;
        }
    }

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

    public virtual void PlayShotSound(Sound? clip) => GameManager.PlayShotSound(clip);

    /// <summary>Stops its tweens and delayed calls.</summary>
    public void KillTweens()
    {
        Stage.Tweens.Kill(Object.Id);
        Stage.Tweens.KillOf(this);
    }

    /// <summary>Cancels its invocations.</summary>
    public virtual void CancelActions() => CancelInvokes();

    /// <summary>Before the object is set up, an operation only changes what it will start with.</summary>
    protected bool IsTooEarly<T>(ref T starter, T value)
    {
        if (!IsInitObject)
        {
            starter = value;
        }
        return !IsInitObject;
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
