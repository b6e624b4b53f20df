using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Scenery that looks different by day and by night.</summary>
public abstract class CycleFollower : EnvironmentObject
{
    protected virtual Tag CycleTween => TagOf("_animate-cycle");

    /// <summary>Changes to the look for the time of day, at once or gradually.</summary>
    protected abstract void RefreshTimeCycle(bool playAnimate);

    protected override void OnAwake()
    {
        WhileListening(GameEvent.SwitchTimeCycle, HandleSwitchTimeCycle);
        base.OnAwake();
    }

    protected override void OnObjectEnable()
    {
        Stage.Tweens.Kill(CycleTween);
        RefreshTimeCycle(playAnimate: false);
    }

    private void HandleSwitchTimeCycle()
    {
        Stage.Tweens.Kill(CycleTween);
        RefreshTimeCycle(playAnimate: true);
    }
}
