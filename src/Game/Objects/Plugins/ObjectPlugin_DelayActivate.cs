/*
 * Schedules one delayed call when the component wakes, under a tag by which OnDestroy can cancel
 * it if the component goes first.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows other objects once, some time after this one wakes.</summary>
public sealed class ObjectPlugin_DelayActivate : Component
{
    public List<SceneObject?> targetObjects = [];
    public float delay = 1;

    private Tag DelayedCall => TagOf("_delayed-call");

    protected override void OnAwake() => Stage.Tweens.Delay(delay, DelayedCall, ActivateTargets);

    protected override void OnDestroy() => Stage.Tweens.Kill(DelayedCall);

    private void ActivateTargets()
    {
        foreach (var target in targetObjects)
        {
            // An entry may be null, or destroyed by the time the delay ends.
            if (target.Exists())
            {
                target.SetActive(true);
            }
        }
    }
}
