using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Something that takes its time: it begins, something happens in the middle, and then it is over. Whoever wants it again meanwhile is
/// not heard.
/// </summary>
public sealed class TimedAct
{
    private Tween? next;

    /// <summary>Also whoever stops its owner's tweens ends it.</summary>
    public bool IsBusy => next is { IsRunning: true };

    /// <summary>Begins it, unless it is busy. It ends with its owner only, also while nobody sees it.</summary>
    /// <param name="untilAct">Seconds until the middle.</param>
    /// <param name="untilOver">Seconds from there to the end.</param>
    public bool Begin(PlayObject owner, float untilAct, Action act, float untilOver, Action? over = null)
    {
        if (IsBusy)
        {
            return false;
        }
        var tweens = owner.Stage.Tweens;
        next = tweens.Delay(untilAct, owner.DelayedCall, () =>
        {
            next = tweens.Delay(untilOver, owner.DelayedCall, () => over?.Invoke());
            act();
        });
        return true;
    }

    /// <summary>The same without anything in the middle.</summary>
    public bool Begin(PlayObject owner, float untilOver, Action over) => Begin(owner, 0, () => { }, untilOver, over);

    /// <summary>Breaks it off: what hasn't happened yet won't.</summary>
    public void Stop() => next?.Kill();
}
