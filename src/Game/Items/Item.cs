using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Every thing that can be carried and is nobody: food, tools, toys, clothes.</summary>
public partial class Item : DraggableObject
{
    private const float ShadowFade = 0.5f;

    /// <summary>How long a dropped thing takes to reach the floor at most.</summary>
    private const float FallTime = 0.75f;

    /// <summary>Carries everything that is seen of it.</summary>
    [Required] public SceneObject? axis;
    [Required] public Sprite? sprite;

    /// <summary>Lies on the ground below it while it stands there.</summary>
    public Sprite? shadow;

    /// <summary>Lets it swing in the hand as its material does.</summary>
    public HandFeel? feel;

    /// <summary>Its size is that of its drawing.</summary>
    public Item()
    {
        objectSize = default;
    }

    private Tag ShadowTween => TagOf("_animate-shadow");

    public override void PlayShotEffect(ParticleEffect? effect) => PlayShotEffect(effect, EffectHome, axis!.Position);

    public override void PlayShotEffect(ParticleEffect? effect, SceneObject? parent) => PlayShotEffect(effect, parent, axis!.Position);

    public override void KillTweens()
    {
        base.KillTweens();
        Stage.Tweens.Kill(ShadowTween);
    }

    protected override void InitObject()
    {
        if (!IsInitObject)
        {
            FitToPicture();
            if (feel is not null && material is not null)
            {
                feel.swing *= material.Swing;
            }
        }
        base.InitObject();
    }

    protected override void OnObjectAwake()
    {
        EnableMovementCommand();
        EnableDestroyCommand();
    }

    protected override void OnObjectEnable() => RefreshShadow(false);

    protected override void OnObjectDragStart() => RefreshShadow(true);

    protected override void OnObjectTouchEnd() => RefreshShadow(true);

    protected override void OnModeChanged() => RefreshShadow(false);

    /// <summary>A thing casts its shadow where it stands on the ground; one that falls only when it has landed.</summary>
    private void RefreshShadow(bool playAnimate)
    {
        if (shadow is null)
        {
            return;
        }
        Stage.Tweens.Kill(ShadowTween);
        bool isShown = DraggableMode == DraggableMode.Normal && !IsTouching && !levitate;
        shadow.Object.SetActive(isShown);
        shadow.color = Color.White.WithAlpha(isShown && !playAnimate ? 1 : 0);
        if (isShown && playAnimate)
        {
            Stage.Tweens.Value(0, 1, ShadowFade, ShadowTween, alpha => shadow.color = Color.White.WithAlpha(alpha))
                .After(IsNoGravity ? 0 : FallTime);
        }
    }
}
