namespace Marigold.Engine;

/// <summary>
/// A change over time, or a call after a while. It lives on when its object is hidden or destroyed; only its tag stops it.
/// </summary>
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

    internal Tween(Tag tag, float duration, Action<float>? apply, Action? begin = null)
    {
        Tag = tag;
        this.duration = MathF.Max(duration, 0);
        this.apply = apply;
        this.begin = begin;
    }

    public Tag Tag { get; }
    public bool IsRunning { get; private set; } = true;

    /// <summary>The frame that started it; it begins to count in the next one.</summary>
    internal int Born { get; init; }

    /// <summary>Names the tween's owner in messages.</summary>
    internal Delegate Work => (Delegate?)done ?? apply!;

    /// <summary>Waits this long first; the start value is read after that.</summary>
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

    /// <summary>What to do when it is complete; not when it was killed.</summary>
    public Tween Then(Action action)
    {
        done += action;
        return this;
    }

    public void Kill() => IsRunning = false;

    /// <summary>Jumps to the end.</summary>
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
        double into = elapsed - delay + FrameClock.Tolerance;
        if (into < 0)
        {
            return;
        }
        Begin();
        if (into >= duration)
        {
            Finish();
        }
        else
        {
            apply?.Invoke(ease.At((float)into / duration));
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
