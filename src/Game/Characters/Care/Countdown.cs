using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Counts some seconds, and may then run an action. Starting it again restarts the time.</summary>
internal sealed class Countdown(Component owner, string name)
{
    public bool IsRunning => owner.Object.Stage?.Tweens.IsRunning(Tag) ?? false;

    private Tag Tag => new(owner.Id, name);

    public void Start(float seconds, Action? then = null)
    {
        Stop();
        owner.Stage.Tweens.Delay(seconds, Tag, then ?? (() => { }));
    }

    public void Stop() => owner.Object.Stage?.Tweens.Kill(Tag);
}
