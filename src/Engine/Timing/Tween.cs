namespace Marigold.Engine;

/// <summary>A change over time, or a delayed call. Hiding or destroying its object doesn't stop it.</summary>
public sealed class Tween
{
    private readonly Action<float>? apply;
    private readonly Action? begin;
    private readonly float duration;
    private float delay;
    private double elapsed;
    private Ease ease;
    private Action? done;
    private bool hasBegun;

    internal Tween(Tag tag, float duration, Action<float>? apply, Action? begin)
    {
        Tag = tag;
        this.duration = MathF.Max(duration, 0);
        this.apply = apply;
        this.begin = begin;
    }

    public Tag Tag { get; }
    public bool IsRunning { get; private set; } = true;

    /// <summary>The frame in which it was started. Its time starts to run in the next one.</summary>
    internal int StartFrame { get; init; }

    /// <summary>The delegate that identifies the tween in log messages.</summary>
    internal Delegate Work => (Delegate?)done ?? apply!;

    /// <summary>Delays the start by this many seconds. The start value is read after the delay.</summary>
    public Tween After(float seconds)
    {
        delay = MathF.Max(seconds, 0);
        return this;
    }

    public Tween With(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Adds an action to run when the tween completes, but not when it is killed.</summary>
    public Tween Then(Action action)
    {
        done += action;
        return this;
    }

    public void Kill() => IsRunning = false;

    /// <summary>Jumps to the end and runs the actions added with <see cref="Then"/>.</summary>
    public void Complete()
    {
        if (IsRunning)
        {
            Begin();
            Finish();
        }
    }

    internal void Advance(float seconds)
    {
        elapsed += seconds;
        double time = elapsed - delay + FrameClock.Tolerance;
        if (time < 0)
        {
            return;
        }
        Begin();
        if (time >= duration)
        {
            Finish();
        }
        else
        {
            apply?.Invoke(ease.At((float)time / duration));
        }
    }

    private void Begin()
    {
        if (!hasBegun)
        {
            hasBegun = true;
            begin?.Invoke();
        }
    }

    private void Finish()
    {
        IsRunning = false;
        apply?.Invoke(1);
        done?.Invoke();
    }
}
