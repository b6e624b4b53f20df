using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Shows or hides objects by the time of day, such as stars, fireflies or a sleeping owl.</summary>
public sealed class Cycle_Activate : CycleFollower
{
    public List<SceneObject?> targetObjects = [];
    public bool dayActivate;
    public float dayDelay;
    public bool nightActivate;
    public float nightDelay;

    protected override void RefreshTimeCycle(bool playAnimate)
    {
        bool active = World.IsNight ? nightActivate : dayActivate;
        if (playAnimate)
        {
            Stage.Tweens.Delay(World.IsNight ? nightDelay : dayDelay, CycleTween, () => SetTargetsActive(active));
        }
        else
        {
            SetTargetsActive(active);
        }
    }

    private void SetTargetsActive(bool active) => targetObjects.ForEach(target => target?.SetActive(active));
}
