using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Plays an effect, such as birds flying up, when the player scrolls to a certain place.</summary>
public sealed class ScrollingScreenEffect : EnvironmentObject
{
    public ParticleEffect? effect;
    public Sound? shotSound;

    /// <summary>The range of scroll positions that triggers it: 0 is the left end of the area, 1 the right end.</summary>
    public Vector2 targetScreenSection;
    public float effectCooldown = 10;

    private bool isCoolingDown;

    protected override void OnObjectAwake() => WhileListening(GameEvent.UpdateScreenPosition, CheckScreenSection);

    private void CheckScreenSection()
    {
        float position = GameManager.GetPlayScreen()?.GetScrollPosition() ?? -1;
        if (isCoolingDown || position < targetScreenSection.X || position > targetScreenSection.Y)
        {
            return;
        }
        PlayEffect(effect, loop: false);
        PlayShotSound(shotSound);
        isCoolingDown = true;
        Invoke(EndEffectCooldown, effectCooldown);
    }

    private void EndEffectCooldown() => isCoolingDown = false;
}
