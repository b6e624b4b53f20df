using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A lamp that a tap switches on or off. It adds light to its area, and glows differently by day and by night.</summary>
public sealed class PropLight : CycleFollower
{
    [OwnPart] public TouchItem uiItem = null!;
    public Light? realLight;
    public List<FakeLight?> fakeLights = [];

    /// <summary>What the lamp adds to the main light of its area.</summary>
    public float lightIntensity = 0.1f;
    public float dayRealLightIntensity;
    public float dayFakeLightIntensity = 0.5f;
    public float dayLightDelay;
    public float nightRealLightIntensity = 1;
    public float nightFakeLightIntensity = 1;
    public float nightLightDelay;

    /// <summary>Whether the lamp is on from the start.</summary>
    public bool starterStage;
    public Sound? switchShotSound;

    private readonly LightContribution contribution = new();
    private float currentRealIntensity;
    private float currentFakeIntensity;

    /// <summary>Raised whenever the state is set, even if it doesn't change.</summary>
    public Event<bool> OnSetLightState { get; } = new();

    public bool IsOn => contribution.IsOn;

    protected override Tag CycleTween => TagOf("_animate-light");

    /// <summary>Switches the lamp. Called for a tap on the lamp itself or on a switch on the wall.</summary>
    [Operation]
    public void HandleClick()
    {
        SetLightState(!IsOn);
        PlayShotSound(switchShotSound);
    }

    public void SetLightState(bool on)
    {
        if (DeferUntilInit(ref starterStage, on))
        {
            return;
        }
        contribution.Set(on);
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
        contribution.Begin(GetAreaParent(), lightIntensity);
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
        Stage.Tweens.Value(currentRealIntensity, real, World.DayNightTransitionTime, CycleTween, SetRealLightIntensity).After(delay);
        Stage.Tweens.Value(currentFakeIntensity, fake, World.DayNightTransitionTime, CycleTween, SetFakeLightIntensity).After(delay);
    }

    private void SetRealLightIntensity(float intensity)
    {
        currentRealIntensity = intensity;
        realLight?.Intensity = intensity;
    }

    private void SetFakeLightIntensity(float intensity)
    {
        currentFakeIntensity = intensity;
        fakeLights.ForEach(glow => glow?.SetIntensity(intensity));
    }
}
