using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A lamp that is lit and put out with a tap. It glows more by night, and adds its share to the light of its area.</summary>
public sealed class PropLight : CycleFollower
{
    [OwnPart] public TouchItem uiItem = null!;
    public Light? realLight;
    public List<FakeLight?> fakeLights = [];

    /// <summary>Its share of the area's main light.</summary>
    public float lightIntensity = 0.1f;
    public float dayRealLightIntensity;
    public float dayFakeLightIntensity = 0.5f;
    public float dayLightDelay;
    public float nightRealLightIntensity = 1;
    public float nightFakeLightIntensity = 1;
    public float nightLightDelay;

    /// <summary>Lit from the start.</summary>
    public bool starterStage;
    public Sound? switchShotSound;

    private readonly LightShare share = new();
    private float currentRealIntensity;
    private float currentFakeIntensity;

    /// <summary>Raised whenever it is switched on or off, also if it was so before.</summary>
    public Event<bool> OnSetLightState { get; } = new();

    public bool IsOn => share.IsOn;

    protected override Tag CycleTween => TagOf("_animate-light");

    /// <summary>A tap on the lamp, or on a switch on the wall.</summary>
    [Operation]
    public void HandleClick()
    {
        SetLightState(!IsOn);
        PlayShotSound(switchShotSound);
    }

    public void SetLightState(bool on)
    {
        if (IsTooEarly(ref starterStage, on))
        {
            return;
        }
        share.Set(on);
        realLight?.Object.SetActive(on);
        fakeLights.ForEach(glow => glow?.Object.SetActive(on));
        if (on)
        {
            Stage.Tweens.Kill(CycleTween);
            RefreshTimeCycle(playAnimate: false);
        }
        else
        {
            SetRealLightIntensity(0);
            SetFakeLightIntensity(0);
        }
        OnSetLightState.Raise(on);
    }

    protected override void OnObjectAwake()
    {
        share.Begin(GetAreaParent(), lightIntensity);
        SetLightState(starterStage);
        WhileEnabled(uiItem.Clicked, HandleClick);
    }

    protected override void RefreshTimeCycle(bool playAnimate)
    {
        var (real, fake, delay) = World.IsNight
            ? (nightRealLightIntensity, nightFakeLightIntensity, nightLightDelay)
            : (dayRealLightIntensity, dayFakeLightIntensity, dayLightDelay);
        if (!playAnimate)
        {
            SetRealLightIntensity(real);
            SetFakeLightIntensity(fake);
            return;
        }
        Stage.Tweens.Value(currentRealIntensity, real, World.TurnOfDay, CycleTween, SetRealLightIntensity).After(delay);
        Stage.Tweens.Value(currentFakeIntensity, fake, World.TurnOfDay, CycleTween, SetFakeLightIntensity).After(delay);
    }

    private void SetRealLightIntensity(float intensity)
    {
        currentRealIntensity = intensity;
        if (realLight is not null)
        {
            realLight.Intensity = intensity;
        }
    }

    private void SetFakeLightIntensity(float intensity)
    {
        currentFakeIntensity = intensity;
        fakeLights.ForEach(glow => glow?.SetIntensity(intensity));
    }
}
