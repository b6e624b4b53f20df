using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Runs an action after some seconds. Starting it again restarts the time.</summary>
internal sealed class Countdown(Component owner, string name)
{
    public bool IsRunning => owner.Object.Stage?.Tweens.IsRunning(Tag) ?? false;

    private Tag Tag => new(owner.Id, name);

    public void Start(float seconds, Action then)
    {
        Stop();
        owner.Stage.Tweens.Delay(seconds, Tag, then);
    }

    public void Stop() => owner.Object.Stage?.Tweens.Kill(Tag);
}
