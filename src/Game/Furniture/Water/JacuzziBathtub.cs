using Marigold.Engine;

namespace Marigold.Game;

public enum JacuzziMode
{
    Normal,
    Bubble,
    Sakura,
}

/// <summary>A tub with two pools and two seats. Bubbles or cherry blossoms make everyone in it happy a moment later.</summary>
public sealed class JacuzziBathtub : Furniture
{
    [Required] public Animator animator = null!;

    /// <summary>The buttons.</summary>
    [Required] public TouchItem stopUiitem = null!;
    [Required] public TouchItem bubbleUiitem = null!;
    [Required] public TouchItem sakuraUiitem = null!;
    [Required] public WaterArea centerWaterArea = null!;
    [Required] public WaterArea topWaterArea = null!;
    [Required] public SitSpot topSitSpot = null!;
    [Required] public SitSpot sideSitSpot = null!;

    /// <summary>What floats on the water in each of these modes.</summary>
    [Required] public SceneObject bubbleObject = null!;
    [Required] public SceneObject sakuraObject = null!;

    /// <summary>The effects of the water around its guests; "half" is for those on the seats.</summary>
    public ParticleEffect? waterRippleEnhanceEffect;
    public ParticleEffect? waterRippleHalfEnhanceEffect;
    public ParticleEffect? waterRippleShotEffect;
    public ParticleEffect? waterRippleHalfShotEffect;
    public Sound? waterRippleShotSound;
    public ParticleEffect? bubbleLoopEffect;
    public Sound? bubbleLoopSound;
    public ParticleEffect? sakuraLoopEffect;
    public Sound? sakuraLoopSound;

    /// <summary>The height of the water above the seats.</summary>
    public float topSitSpotDeep = 25;
    public float sideSitSpotDeep = 25;

    /// <summary>Seconds until the guests are happy, and from then on until it can happen again.</summary>
    public float happyTimeDelay = 1;
    public float happyTimeDurtaion = 10;

    private readonly TimedAct happyTime = new();

    public void SwitchMode(JacuzziMode mode)
    {
        Set(mode == JacuzziMode.Bubble, "isBubble", bubbleObject, bubbleLoopEffect);
        Set(mode == JacuzziMode.Sakura, "isSakura", sakuraObject, sakuraLoopEffect);
        if (mode == JacuzziMode.Normal)
        {
            StopSound();
            return;
        }
        PlaySound(mode == JacuzziMode.Bubble ? bubbleLoopSound : sakuraLoopSound, loop: true);
        happyTime.Begin(this, happyTimeDelay, CheerAll, happyTimeDurtaion);
    }

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        SwitchMode(JacuzziMode.Normal);
        WhileEnabled(stopUiitem.Clicked, () => SwitchMode(JacuzziMode.Normal));
        WhileEnabled(bubbleUiitem.Clicked, () => SwitchMode(JacuzziMode.Bubble));
        WhileEnabled(sakuraUiitem.Clicked, () => SwitchMode(JacuzziMode.Sakura));

        var inWater = new Ripples(this, waterRippleEnhanceEffect, waterRippleShotEffect, waterRippleShotSound);
        inWater.AddTo(centerWaterArea);
        inWater.AddTo(topWaterArea);
        var onSeats = new Ripples(this, waterRippleHalfEnhanceEffect, waterRippleHalfShotEffect, waterRippleShotSound);
        onSeats.AddTo(topSitSpot, topSitSpotDeep);
        onSeats.AddTo(sideSitSpot, sideSitSpotDeep);
    }

    private void Set(bool isOn, string parameter, SceneObject onWater, ParticleEffect? effect)
    {
        animator.SetBool(parameter, isOn);
        onWater.SetActive(isOn);
        if (isOn)
        {
            PlayEffect(effect, loop: true);
        }
        else
        {
            StopEffect(effect, clear: false);
        }
    }

    private void CheerAll()
    {
        foreach (var spot in (ReadOnlySpan<GuestSpot>)[topSitSpot, sideSitSpot, centerWaterArea, topWaterArea])
        {
            foreach (var guest in spot.ChildObjects.OfType<Resident>())
            {
                guest.EmotionDisplay(Emotion.Happy, playAnimate: true);
            }
        }
    }
}
