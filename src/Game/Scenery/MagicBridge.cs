/*
 * Tracks which of four lamps are lit and shows a bridge while all of them are. A click flips one
 * lamp in HandleOrbClick, updates its picture and light, and lets RefreshBridge decide about the
 * bridge. At night ShowBridge runs at once; by day the cycle is switched to night and ShowBridge
 * follows after a delay. Dimming a lamp hides the bridge again and stops its looping effect and
 * sound.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A bridge that appears when four lamps are lit. By day, night falls first.</summary>
public sealed class MagicBridge : FixedObject
{
    /// <summary>Seconds until the bridge appears by day, a little longer than nightfall takes.</summary>
    private const float NightfallDelay = 2.5f;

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

    /// <summary>Effects for the two small lamps, and for the two large ones.</summary>
    public ParticleEffect? orbIdleShotEffect;
    public ParticleEffect? orbActiveteShotEffect;
    public ParticleEffect? orbIdleLargeShotEffect;
    public ParticleEffect? orbActiveteLargeShotEffect;

    /// <summary>A sound for each lamp, and an object that is visible while the lamp is lit.</summary>
    public List<Sound> orbShotSounds = [];
    public List<SceneObject?> orbLights = [];

    public ParticleEffect? fantasyStarLoopEffect;
    public Sound? fantasyStarLoopSound;
    public ParticleEffect? magicBridgeShotEffect;
    public Sound? magicBridgeShotSound;

    private Orb[] orbs = [];

    private Tag DelayedMagic => TagOf("_delayed-magic");

    /// <summary>
    /// True for an empty array too, but it is only read after a click, when OnObjectAwake has
    /// filled orbs.
    /// </summary>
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
            // The lambda needs its own copy: all of them would share i, which is 4 after the loop
            // and outside the array.
            int orb = i;
            WhileEnabled(orbs[i].UiItem.Clicked, () => HandleOrbClick(orb));
        }
    }

    private void HandleOrbClick(int index)
    {
        var orb = orbs[index];
        orb.IsLit = !orb.IsLit;
        orb.Sprite.ShowPicture((orb.IsLit ? orbActivateImage : orbIdleImage).Name);
        // The list may be shorter than the number of lamps; a lamp without an entry simply has no
        // light.
        orbLights.ElementAtOrDefault(index)?.SetActive(orb.IsLit);
        RefreshBridge();
        PlayShotEffect(orb.IsLit ? orb.LitEffect : orb.DimEffect, orb.UiItem.Object, orb.UiItem.Position);
        PlayShotSound(orbShotSounds.ElementAtOrDefault(index));
    }

    private void RefreshBridge()
    {
        // Cancels a bridge that is still waiting for nightfall. If the fourth lamp is lit by day
        // and one is dimmed a second later, ShowBridge must not run at 2.5 seconds, because it
        // doesn't check the lamps again.
        Stage.Tweens.Kill(DelayedMagic);
        if (!AreAllLit)
        {
            magicObject.SetActive(false);
            SetLoop(fantasyStarLoopEffect, fantasyStarLoopSound, isOn: false);
        }
        else if (World.IsNight)
        {
            ShowBridge();
        }
        else
        {
            GameManager.SwitchTimeCycle(DayNightCycle.Night, playAnimate: true);
            Stage.Tweens.Delay(NightfallDelay, DelayedMagic, ShowBridge);
        }
    }

    private void ShowBridge()
    {
        magicObject.SetActive(true);
        SetLoop(fantasyStarLoopEffect, fantasyStarLoopSound, isOn: true);
        PlayShotEffect(magicBridgeShotEffect);
        PlayShotSound(magicBridgeShotSound);
    }

    /// <summary>
    /// Lamps start unlit, and nothing applies that to the scene before the first click, so the
    /// pictures, lights and bridge have to be set up to match.
    /// </summary>
    private sealed record Orb(TouchItem UiItem, Sprite Sprite, ParticleEffect? DimEffect, ParticleEffect? LitEffect)
    {
        public bool IsLit { get; set; }
    }
}
