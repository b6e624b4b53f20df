namespace Marigold.Engine;

/// <summary>
/// All running tweens and delayed calls, advanced once a frame in the order they were started. Their time starts to run in the next
/// frame, so that even the shortest delay includes a full physics step.
/// </summary>
public sealed partial class Tweens
{
    private readonly List<Tween> running = [];
    private int frame;

    /// <summary>Calls the action after this many seconds.</summary>
    public Tween Delay(float seconds, Tag tag, Action action) => Start(tag, 0, null).After(seconds).Then(action);

    /// <summary>Changes a number over time and passes it to the callback every frame.</summary>
    public Tween Value(float from, float to, float seconds, Tag tag, Action<float> update) =>
        Start(tag, seconds, progress => update(from + (to - from) * progress));

    public bool IsRunning(Tag tag)
    {
        foreach (var tween in running)
        {
            if (tween.IsRunning && tween.Tag == tag)
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Stops all tweens with this tag, either where they are or after completing them.</summary>
    public void Kill(Tag tag, bool complete = false)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = running[i];
            if (!tween.IsRunning || tween.Tag != tag)
            {
                continue;
            }
            if (complete)
            {
                RunSafely(tween, static (tween, _) => tween.Complete(), 0);
            }
            tween.Kill();
        }
    }

    /// <summary>Stops all tweens whose tag contains the component's ID.</summary>
    public void KillOf(Component owner)
    {
        foreach (var tween in running)
        {
            if (tween.Tag.Id == owner.Id)
            {
                tween.Kill();
            }
        }
    }

    public void KillAll()
    {
        foreach (var tween in running)
        {
            tween.Kill();
        }
    }

    internal void BeginFrame() => frame++;

    internal void Advance(float seconds)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            if (running[i].IsRunning && running[i].StartFrame != frame)
            {
                RunSafely(running[i], static (tween, seconds) => tween.Advance(seconds), seconds);
            }
        }
        running.RemoveAll(static tween => !tween.IsRunning);
    }

    private Tween Start(Tag tag, float duration, Action<float>? apply, Action? begin = null)
    {
        var tween = new Tween(tag, duration, apply, begin) { StartFrame = frame };
        running.Add(tween);
        return tween;
    }

    private static void RunSafely(Tween tween, Action<Tween, float> step, float seconds)
    {
        try
        {
            step(tween, seconds);
        }
        catch (Exception exception)
        {
            tween.Kill();
            Log.Error($"{Log.NameOf(tween.Work)} (tween {tween.Tag})", exception);
        }
    }
}
