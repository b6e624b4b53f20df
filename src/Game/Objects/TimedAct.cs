using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An action that begins, does something in the middle, and ends. It can't begin again until it is over.</summary>
public sealed class TimedAct
{
    private Tween? next;

    /// <summary>Whether the action is running. Killing the owner's tweens ends it, too.</summary>
    public bool IsBusy => next is { IsRunning: true };

    /// <summary>Begins the action unless it is running. It goes on while its owner is hidden.</summary>
    /// <param name="actDelay">Seconds from the beginning to the middle.</param>
    /// <param name="endDelay">Seconds from the middle to the end.</param>
    public bool Begin(PlayObject owner, float actDelay, Action act, float endDelay, Action? onEnd = null)
    {
        if (IsBusy)
        {
            return false;
        }
        var tweens = owner.Stage.Tweens;
        next = tweens.Delay(actDelay, owner.DelayedCall, () =>
        {
            next = tweens.Delay(endDelay, owner.DelayedCall, () => onEnd?.Invoke());
            act();
        });
        return true;
    }

    /// <summary>The same with nothing happening in the middle.</summary>
    public bool Begin(PlayObject owner, float endDelay, Action? onEnd = null) => Begin(owner, 0, () => { }, endDelay, onEnd);

    /// <summary>Cancels what hasn't happened yet.</summary>
    public void Stop() => next?.Kill();
}
