using Marigold.Engine;

namespace Marigold.Game;

// The state, and what depends on it: shadow, rotation and scale.
public abstract partial class DraggableObject
{
    protected const float ChangeTime = 0.25f;
    private const float ShadowFade = 0.5f;

    /// <summary>The longest time that a dropped object takes to reach the floor, in seconds.</summary>
    private const float FallTime = 0.75f;

    /// <summary>The shadow below it while it stands.</summary>
    public Sprite? shadow;

    /// <summary>The shadow below a character who has lain down.</summary>
    public Sprite? restingShadow;

    public ObjectState State { get; private set; }

    /// <summary>The parent of all drawings of the object. Effects appear at its position.</summary>
    public abstract SceneObject Axis { get; }

    /// <summary>Its catalogue entry. The position of an object without one isn't saved.</summary>
    public virtual CatalogueTarget? Target => null;

    /// <summary>Whether it can be put into the dock.</summary>
    public bool AllowCollect { get; set; }

    /// <summary>Whether it is idle, so that hands may take it.</summary>
    internal virtual bool IsAtRest => State == ObjectState.Idle && !IsDoingSomething;

    /// <summary>Whether it stands or lies in the open, where it casts a shadow.</summary>
    protected virtual bool CastsShadow => true;

    /// <summary>How much larger <see cref="TriggerAnimate"/> makes it for a moment.</summary>
    protected virtual float PulseScale => 1.1f;

    /// <summary>The opacity of its shadow.</summary>
    protected virtual float ShadowAlpha => 1;

    /// <summary>Whether it is mirrored, and so faces right.</summary>
    internal bool IsMirrored => Object.LocalScale.X < 0;

    private Tag ShadowTween => TagOf("_animate-shadow");
    private Tag ScaleTween => TagOf("_animate-scale");
    private Tag RotationTween => TagOf("_animate-rotation");

    /// <summary>Its scale, whichever way it faces.</summary>
    private float AbsoluteScale
    {
        get => MathF.Abs(Object.LocalScale.X);
        set
        {
            Object.LocalScale = new(IsMirrored ? -value : value, value);
            KeepFeetOnGround(value / GetCurrentScale());
        }
    }

    public virtual float GetStateScale() => Looks?.Scales.Of(State) ?? 1;

    public float GetTouchingScale() => Looks?.Scales.touching ?? 1;

    public float GetCurrentScale() => IsTouching ? GetTouchingScale() : GetStateScale();

    /// <summary>The rotation in the current state, in degrees counterclockwise.</summary>
    public virtual float GetStateRotation(bool ignoreFlip) =>
        Mirrored(Looks?.Rotations.Of(LooksIdle ? ObjectState.Idle : State) ?? 0, ignoreFlip);

    public float GetTouchingRotation(bool ignoreFlip) => Mirrored(Looks?.Rotations.touching ?? 0, ignoreFlip);

    public float GetCurrentRotation(bool ignoreFlip) =>
        IsTouching && !LooksIdle ? GetTouchingRotation(ignoreFlip) : GetStateRotation(ignoreFlip);

    /// <summary>Enters a state and applies everything that depends on it, even if it is the current one.</summary>
    public virtual void Enter(ObjectState next, bool playAnimate)
    {
        State = next;
        RefreshState(playAnimate);
    }

    /// <summary>Applies everything that depends on the state again, animated or at once.</summary>
    public virtual void RefreshState(bool playAnimate)
    {
        RefreshLooks(playAnimate);
        RefreshShadow(playAnimate);
        RefreshRotation(playAnimate);
        RefreshScale(playAnimate);
        RefreshLoopEffects();
        RefreshLoopSound();
    }

    public void RefreshScale(bool playAnimate) => SetScale(GetCurrentScale(), playAnimate);

    public void SetScale(float scale, bool playAnimate)
    {
        Stage.Tweens.Kill(ScaleTween);
        if (playAnimate)
        {
            AnimateScale(scale);
        }
        else
        {
            AbsoluteScale = scale;
        }
    }

    public void RefreshRotation(bool playAnimate) => SetRotation(GetCurrentRotation(false), playAnimate);

    public void SetRotation(float angle, bool playAnimate)
    {
        Stage.Tweens.Kill(RotationTween);
        if (playAnimate)
        {
            Stage.Tweens.TurnLocal(Object, angle, ChangeTime, RotationTween);
        }
        else
        {
            Object.LocalTurn = angle;
        }
    }

    /// <summary>Shows the shadow while the object stands in the open; after a fall, once it has landed.</summary>
    public void RefreshShadow(bool playAnimate)
    {
        if (shadow is null)
        {
            return;
        }
        Stage.Tweens.Kill(ShadowTween);
        bool isShown = CastsShadow && !IsTouching && !Levitate;
        shadow.Object.SetActive(isShown);
        SetShadowAlpha(isShown && !playAnimate ? ShadowAlpha : 0);
        if (isShown && playAnimate)
        {
            Stage.Tweens.Value(0, ShadowAlpha, ShadowFade, ShadowTween, SetShadowAlpha).After(IsNoGravity ? 0 : FallTime);
        }
    }

    /// <summary>Hides or shows the shadows. On a table or a perch they would hang in the air.</summary>
    public void HideShadows(bool areHidden)
    {
        foreach (var sprite in new[] { shadow, restingShadow })
        {
            if (sprite is not null)
            {
                sprite.hidden = areHidden;
            }
        }
    }

    public void SetShadowAlpha(float alpha) => shadow!.color = Color.White.WithAlpha(alpha);

    /// <summary>Makes the object swell for a moment.</summary>
    public void TriggerAnimate()
    {
        Stage.Tweens.Kill(ScaleTween);
        AnimateScale(AbsoluteScale * PulseScale).Then(() => AnimateScale(GetCurrentScale()));
    }

    /// <summary>Makes a new object grow to its full size, starting from this share of it.</summary>
    public void GrowIn(float startShare = 0.25f)
    {
        SetScale(GetCurrentScale() * startShare, playAnimate: false);
        RefreshScale(playAnimate: true);
    }

    /// <summary>Called when it turns round, and when something that carries it does.</summary>
    protected virtual void OnFlip()
    {
        RefreshRotation(false);
        Content.ForEach(static held => held.OnFlip());
    }

    private float Mirrored(float angle, bool ignoreFlip) => IsMirrored && !ignoreFlip ? 360 - angle : angle;

    private Tween AnimateScale(float scale) =>
        Stage.Tweens.Value(AbsoluteScale, scale, ChangeTime, ScaleTween, size => AbsoluteScale = MathF.Abs(size)).With(Ease.Spring);
}
