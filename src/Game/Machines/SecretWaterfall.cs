/*
 * A tap flips IsFlowing at once, while the sprites and the place behind follow over time.
 * SetWaterfallState handles both directions, fading through SetWater and swapping the objects and
 * the spot's mode through SetCovered. Until a timed change is over, further requests are dropped,
 * not queued. OnObjectAwake applies the starting state without animation.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A waterfall that is stopped and started by tapping. Behind it there is a place to stand.</summary>
public sealed class SecretWaterfall : Puzzle
{
    private const float FadeTime = 0.5f;
    private const float TrickleTime = 0.5f;

    [Required] public TouchItem uiItem = null!;
    [Required] public IdleSpot idleSpot = null!;

    /// <summary>Visible only while the water is stopped; the other one only while it flows.</summary>
    [Required] public SceneObject secretObject = null!;
    [Required] public SceneObject waterfallObject = null!;
    [Required] public Sprite waterfallSprite = null!;
    [Required] public Sprite waterfallBubbleSprite = null!;
    public ParticleEffect? waterRippleSlowEffect;
    public ParticleEffect? waterfallLoopEffect;
    public Sound? waterfallLoopSound;

    /// <summary>Whether the water flows at the start.</summary>
    public bool starterWaterfallState;

    private readonly TimedAct change = new();

    public bool IsFlowing { get; private set; }

    public void SetWaterfallState(bool isOn, bool playAnimate)
    {
        // A call deferred until init leaves its wish in starterWaterfallState, which OnObjectAwake
        // then applies.
        if (DeferUntilInit(ref starterWaterfallState, isOn) || change.IsBusy)
        {
            return;
        }
        IsFlowing = isOn;
        if (isOn)
        {
            // The water has to be visible to fade in, so the place is covered before the fade
            // starts.
            SetCovered(true);
        }
        else
        {
            CountSolution();
        }
        SetLoop(waterfallLoopEffect, waterfallLoopSound, isOn);
        if (!playAnimate)
        {
            SetWater(isOn ? 1 : 0);
            SetCovered(isOn);
            return;
        }
        if (!isOn)
        {
            PlayEffect(waterRippleSlowEffect, loop: false);
        }
        Stage.Tweens.Value(isOn ? 0 : 1, isOn ? 1 : 0, FadeTime, DelayedCall, SetWater);
        // Stopping uncovers the place after 0.5 + 0.5 = 1 second, half a second after the water
        // has faded out; hiding waterfallObject before the fade ends would cut it short.
        change.Begin(this, isOn ? FadeTime : FadeTime + TrickleTime, () => SetCovered(isOn));
    }

    protected override void OnObjectAwake()
    {
        SetWaterfallState(starterWaterfallState, playAnimate: false);
        WhileEnabled(uiItem.Clicked, () => SetWaterfallState(!IsFlowing, playAnimate: true));
    }

    private void SetWater(float opacity)
    {
        // Only the opacity is replaced, so the sprite keeps its tint.
        waterfallSprite.color = waterfallSprite.color with { A = opacity };
        waterfallBubbleSprite.color = waterfallBubbleSprite.color with { A = opacity };
    }

    private void SetCovered(bool covered)
    {
        idleSpot.SwitchControlSpotMode(covered ? ControlSpotMode.Lock : ControlSpotMode.Normal);
        secretObject.SetActive(!covered);
        waterfallObject.SetActive(covered);
    }
}
