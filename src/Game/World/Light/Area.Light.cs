using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// The light of an area: day and night, and what its lamps add to them.
public sealed partial class Area
{
    public DayLight? mainLight;

    /// <summary>The least and the most light by day. A lamp that is off takes its share away.</summary>
    public Vector2 dayIntensity = Vector2.One;

    /// <summary>The least and the most light by night. A lamp that is on adds its share.</summary>
    public Vector2 nightIntensity = new(0.5f);

    public Sprite? sky;
    public Color daySkyColor = Color.White;
    public Color nightSkyColor = Color.White;

    private float litPropLightIntensity;
    private float totalPropLightIntensity;

    private Tag LightTween => TagOf("_animate-light");
    private Tag SkyTween => TagOf("_animate-sky");

    /// <summary>A lamp tells how much it can give.</summary>
    public void InitPropLight(float intensity)
    {
        totalPropLightIntensity += intensity;
        RefreshLight();
    }

    /// <summary>A lamp was lit.</summary>
    public void AddPropLight(float intensity) => ChangeLit(intensity);

    /// <summary>A lamp was put out.</summary>
    public void RemovePropLight(float intensity) => ChangeLit(-intensity);

    protected override void OnAwake()
    {
        WhileListening(GameEvent.SwitchTimeCycle, () => RefreshTimeCycle(playAnimate: true));
        InitArea();
    }

    protected override void OnEnable() => RefreshTimeCycle(playAnimate: false);

    private void ChangeLit(float change)
    {
        litPropLightIntensity = Math.Clamp(litPropLightIntensity + change, 0, totalPropLightIntensity);
        RefreshLight();
    }

    /// <summary>A lamp counts at once; while the light is changing between day and night, it changes on to another goal.</summary>
    private void RefreshLight()
    {
        if (Stage.Tweens.IsRunning(LightTween))
        {
            TurnLight();
        }
        else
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
        TurnLight();
        Stage.Tweens.Color(() => sky?.color ?? skyColor, SetSkyColor, skyColor, World.TurnOfDay, SkyTween);
    }

    private void TurnLight()
    {
        Stage.Tweens.Kill(LightTween);
        Stage.Tweens.Value(mainLight?.Intensity ?? 1, GetCycleLightIntensity(), World.TurnOfDay, LightTween, SetLightIntensity);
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

    /// <summary>Only the area that is shown sets the light.</summary>
    private void SetLightIntensity(float intensity)
    {
        if (mainLight is not null && World.CurrentArea == this)
        {
            mainLight.Intensity = intensity;
        }
    }

    private void SetSkyColor(Color color)
    {
        if (sky is not null)
        {
            sky.color = color;
        }
    }
}
