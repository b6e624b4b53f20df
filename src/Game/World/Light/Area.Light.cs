using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The light of the area, which depends on the time of day and on the lamps that are on.
public sealed partial class Area
{
    public DayLight? mainLight;

    /// <summary>The minimum and maximum light by day. The maximum needs all lamps to be on.</summary>
    public Vector2 dayIntensity = Vector2.One;

    /// <summary>The minimum and maximum light by night. The minimum is the light without any lamp.</summary>
    public Vector2 nightIntensity = new(0.5f);

    public Sprite? sky;
    public Color daySkyColor = Color.White;
    public Color nightSkyColor = Color.White;

    private float litPropLightIntensity;
    private float totalPropLightIntensity;

    private Tag LightTween => TagOf("_animate-light");
    private Tag SkyTween => TagOf("_animate-sky");

    /// <summary>Registers a lamp with the light that it can add.</summary>
    public void InitPropLight(float intensity)
    {
        totalPropLightIntensity += intensity;
        RefreshLight();
    }

    /// <summary>Called when a lamp is switched on.</summary>
    public void AddPropLight(float intensity) => ChangeLit(intensity);

    /// <summary>Called when a lamp is switched off.</summary>
    public void RemovePropLight(float intensity) => ChangeLit(-intensity);

    private void ChangeLit(float change)
    {
        litPropLightIntensity = Math.Clamp(litPropLightIntensity + change, 0, totalPropLightIntensity);
        RefreshLight();
    }

    /// <summary>Applies the state of the lamps. A change between day and night does so by itself.</summary>
    private void RefreshLight()
    {
        if (!Stage.Tweens.IsRunning(LightTween))
        {
            SetLightIntensity(GetCycleLightIntensity());
        }
    }

    private void RefreshTimeCycle(bool playAnimate)
    {
        Stage.Tweens.Kill(LightTween);
        Stage.Tweens.Kill(SkyTween);
        var skyColor = World.IsNight ? nightSkyColor : daySkyColor;
        if (!playAnimate)
        {
            SetLightIntensity(GetCycleLightIntensity());
            SetSkyColor(skyColor);
            return;
        }
        float start = mainLight?.Intensity ?? 1;
        Stage.Tweens.Value(0, 1, World.DayNightTransitionTime, LightTween, progress =>
            SetLightIntensity(float.Lerp(start, GetCycleLightIntensity(), progress)));
        Stage.Tweens.Color(() => sky?.color ?? skyColor, SetSkyColor, skyColor, World.DayNightTransitionTime, SkyTween);
    }

    private float GetCycleLightIntensity()
    {
        float off = totalPropLightIntensity - litPropLightIntensity;
        if (World.IsNight)
        {
            float allLit = Math.Clamp(nightIntensity.X + totalPropLightIntensity, nightIntensity.X, nightIntensity.Y);
            return Math.Clamp(allLit - off, nightIntensity.X, nightIntensity.Y);
        }
        float noneLit = Math.Clamp(dayIntensity.Y - totalPropLightIntensity, dayIntensity.X, dayIntensity.Y);
        return Math.Clamp(noneLit + litPropLightIntensity, dayIntensity.X, dayIntensity.Y);
    }

    /// <summary>Sets the main light, if this is the current area.</summary>
    private void SetLightIntensity(float intensity)
    {
        if (World.CurrentArea == this)
        {
            mainLight?.Intensity = intensity;
        }
    }

    private void SetSkyColor(Color color) => sky?.color = color;
}
