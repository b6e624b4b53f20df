/*
 * Two touch items share one toggle: only the one that matches the current state is active, so each
 * click leads to the other state. SetSinkState switches the objects, the looping effect and sound
 * at once, while AnimateWater changes the water sprite gradually.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A sink whose water runs until it is turned off.</summary>
public sealed class Sink : FixedObject
{
    private const float DryScale = 0.1f;

    /// <summary>What the player touches to turn the water off, and to turn it on.</summary>
    [Required] public TouchItem onStateUiItem = null!;
    [Required] public TouchItem offStateUiItem = null!;
    public SceneObject? onStateObject;
    public SceneObject? offStateObject;
    public Sprite? waterSprite;
    public ParticleEffect? waterflowingLoopEffect;
    public Sound? waterflowingLoopSound;

    /// <summary>Seconds that the water takes to appear and to run dry.</summary>
    public float waterDuration = 5;
    public bool starterState;

    public bool IsOn { get; private set; }

    private Tag WaterTween => TagOf("_animate-water");

    public void SetSinkState(bool isOn, bool playAnimate)
    {
        // When the call is deferred, nothing is switched yet; OnObjectAwake later applies
        // starterState without animation.
        if (DeferUntilInit(ref starterState, isOn))
        {
            return;
        }
        // Set before AnimateWater, which reads it to choose the target size and opacity.
        IsOn = isOn;
        onStateUiItem.Object.SetActive(isOn);
        offStateUiItem.Object.SetActive(!isOn);
        onStateObject?.SetActive(isOn);
        offStateObject?.SetActive(!isOn);
        AnimateWater(playAnimate ? waterDuration : 0);
        SetLoop(waterflowingLoopEffect, waterflowingLoopSound, isOn);
    }

    protected override void OnObjectAwake()
    {
        SetSinkState(starterState, playAnimate: false);
        WhileEnabled(onStateUiItem.Clicked, Toggle);
        WhileEnabled(offStateUiItem.Clicked, Toggle);
    }

    private void Toggle() => SetSinkState(!IsOn, playAnimate: true);

    private void AnimateWater(float duration)
    {
        if (waterSprite is not { } water)
        {
            return;
        }
        // Needed even for a duration of 0, or a running tween would overwrite the final state.
        Stage.Tweens.Kill(WaterTween);
        // Starting from the current values avoids a jump when the sink is toggled midway: turned
        // off at scale 0.55 and alpha 0.5, the water shrinks from there to 0.1 and 0.
        var (size, alpha) = (water.Object.LocalScale.Y, water.color.A);
        var (fullSize, fullAlpha) = IsOn ? (1f, 1f) : (DryScale, 0f);
        if (duration <= 0)
        {
            Show(1);
            return;
        }
        Stage.Tweens.Value(0, 1, duration, WaterTween, Show);

        void Show(float progress)
        {
            water.Object.LocalScale = new(float.Lerp(size, fullSize, progress));
            water.color = water.color.WithAlpha(float.Lerp(alpha, fullAlpha, progress));
        }
    }
}
