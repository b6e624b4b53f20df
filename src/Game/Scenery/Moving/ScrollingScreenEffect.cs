using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Happens once when the child comes to a certain place, and then not for a while: birds fly up.</summary>
public sealed class ScrollingScreenEffect : EnvironmentObject
{
    public ParticleEffect? effect;
    public Sound? shotSound;

    /// <summary>From where to where the world has to be scrolled: 0 is its left end, 1 its right.</summary>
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
