/*
 * Schedules a single call on waking that activates the listed objects; if the component is
 * destroyed earlier, the call is killed by the same tag.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows some objects a while after it was made, once.</summary>
public sealed class ObjectPlugin_DelayActivate : Component
{
    public List<SceneObject?> targetObjects = [];
    public float delay = 1;

    protected override void OnAwake() => Stage.Tweens.Delay(delay, TagOf("_delayed-call"), ActivateTargets);

    protected override void OnDestroy() => Stage.Tweens.Kill(TagOf("_delayed-call"));

    private void ActivateTargets()
    {
        foreach (var target in targetObjects)
        {
            // An entry may be null, or gone by the time the delay ends.
            if (target.Exists())
            {
                target.SetActive(true);
            }
        }
    }
}
