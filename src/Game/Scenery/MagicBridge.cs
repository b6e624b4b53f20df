using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Four lamps call a bridge of stars. It comes by night only; lit by day, they bring the night first.</summary>
public sealed class MagicBridge : FixedObject
{
    /// <summary>A little longer than the night needs to fall.</summary>
    private const float WaitForNight = 2.5f;

    /// <summary>The bridge itself.</summary>
    [Required] public SceneObject magicObject = null!;
    public Texture2dString orbIdleImage = new();
    public Texture2dString orbActivateImage = new();

    [Required] public TouchItem orb1UiItem = null!;
    [Required] public Sprite orb1Sprite = null!;
    [Required] public TouchItem orb2UiItem = null!;
    [Required] public Sprite orb2Sprite = null!;
    [Required] public TouchItem orb3UiItem = null!;
    [Required] public Sprite orb3Sprite = null!;
    [Required] public TouchItem orb4UiItem = null!;
    [Required] public Sprite orb4Sprite = null!;

    /// <summary>For the lamps at its foot, and the large ones at its gate.</summary>
    public ParticleEffect? orbIdleShotEffect;
    public ParticleEffect? orbActiveteShotEffect;
    public ParticleEffect? orbIdleLargeShotEffect;
    public ParticleEffect? orbActiveteLargeShotEffect;

    /// <summary>A note for each lamp, and what shines while it is lit.</summary>
    public List<Sound> orbShotSounds = [];
    public List<SceneObject?> orbLights = [];

    public ParticleEffect? fantasyStarLoopEffect;
    public Sound? fantasyStarLoopSound;
    public ParticleEffect? magicBridgeShotEffect;
    public Sound? magicBridgeShotSound;

    private Orb[] orbs = [];

    private Tag DelayedMagic => TagOf("_delayed-magic");

    private bool AreAllLit => Array.TrueForAll(orbs, orb => orb.IsLit);

    protected override void OnObjectAwake()
    {
        orbs =
        [
            new(orb1UiItem, orb1Sprite, orbIdleShotEffect, orbActiveteShotEffect),
            new(orb2UiItem, orb2Sprite, orbIdleShotEffect, orbActiveteShotEffect),
            new(orb3UiItem, orb3Sprite, orbIdleLargeShotEffect, orbActiveteLargeShotEffect),
            new(orb4UiItem, orb4Sprite, orbIdleLargeShotEffect, orbActiveteLargeShotEffect),
        ];
        for (int i = 0; i < orbs.Length; i++)
        {
            int orb = i;
            WhileEnabled(orbs[i].UiItem.Clicked, () => HandleOrbClick(orb));
        }
    }

    private void HandleOrbClick(int index)
    {
        var orb = orbs[index];
        SetOrb(index, !orb.IsLit);
        PlayShotEffect(orb.IsLit ? orb.LitEffect : orb.DimEffect, orb.UiItem.Object, orb.UiItem.Position);
        PlayShotSound(orbShotSounds.ElementAtOrDefault(index));
    }

    private void SetOrb(int index, bool active)
    {
        if (orbs.Length > 0)
        {
            orbs[index].IsLit = active;
            orbs[index].Sprite.ShowPicture((active ? orbActivateImage : orbIdleImage).Name);
            orbLights.ElementAtOrDefault(index)?.SetActive(active);
            RefreshBridge();
        }
    }

    private void RefreshBridge()
    {
        Stage.Tweens.Kill(DelayedMagic);
        if (!AreAllLit)
        {
            magicObject.SetActive(false);
            StopEffect(fantasyStarLoopEffect, clear: false);
            StopSound();
        }
        else if (World.IsNight)
        {
            ShowBridge();
        }
        else
        {
            GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: true);
            Stage.Tweens.Delay(WaitForNight, DelayedMagic, ShowBridge);
        }
    }

    private void ShowBridge()
    {
        magicObject.SetActive(true);
        PlayEffect(fantasyStarLoopEffect, loop: true);
        PlaySound(fantasyStarLoopSound, loop: true);
        PlayShotEffect(magicBridgeShotEffect);
        PlayShotSound(magicBridgeShotSound);
    }

    private sealed record Orb(TouchItem UiItem, Sprite Sprite, ParticleEffect? DimEffect, ParticleEffect? LitEffect)
    {
        public bool IsLit { get; set; }
    }
}
