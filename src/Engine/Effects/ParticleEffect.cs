namespace Marigold.Engine;

/// <summary>
/// Shows a group of small moving pictures, such as steam, hearts or a splash. Effects on objects below it belong to it: they play, repeat
/// and stop with it.
/// </summary>
public sealed partial class ParticleEffect : Drawable
{
    private enum State
    {
        Stopped,
        Playing,

        /// <summary>No new particles appear, but the last ones are still moving.</summary>
        Ending,
    }

    private readonly List<ParticleEffect> parts = [];
    private ParticleEffect main;
    private State state;

    public ParticleEffect()
    {
        main = this;
    }

    public bool IsPlaying => state == State.Playing;

    /// <summary>Raised when the last particle is gone. An effect from a pool is taken back here.</summary>
    public Event<ParticleEffect> Finished { get; } = new();

    public void Play()
    {
        foreach (var effect in FindParts())
        {
            effect.Begin();
        }
    }

    /// <summary>Stops the effect. Existing particles live on until their end, unless they are cleared.</summary>
    public void Stop(bool clear = false)
    {
        foreach (var effect in FindParts())
        {
            effect.End(clear);
        }
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        main = Object.Parent?.GetInParents<ParticleEffect>()?.main ?? this;

        // An effect from a pool that was hidden while playing must end, so that it is taken back. It doesn't start again.
        bool wasHidden = state != State.Stopped && main.Finished.HasHandlers;
        if (main.playWhenShown && !wasHidden)
        {
            Begin();
        }
        needsWarmUp = main.loop;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        count = 0;
        if (!main.playWhenShown)
        {
            state = State.Stopped;
        }
    }

    protected internal override void OnUpdate()
    {
        if (state == State.Stopped || (IsPlaying && main.loop && !isSeen))
        {
            return;
        }
        if (needsWarmUp)
        {
            WarmUp();
        }
        Advance(FrameClock.FrameTime);
        if (IsPlaying && !main.loop && elapsed >= delay + duration)
        {
            state = State.Ending;
        }
        if (state == State.Ending && count == 0 && (main != this || HaveAllPartsStopped()))
        {
            state = State.Stopped;
            Finished.Raise(this);
        }
    }

    private void Begin()
    {
        if (IsEnabled)
        {
            state = State.Playing;
            needsWarmUp = false;
            isSeen = true;
            elapsed = 0;
            due = 0;
        }
    }

    private void End(bool clear)
    {
        if (clear)
        {
            count = 0;
        }
        if (IsPlaying)
        {
            state = State.Ending;
        }
    }

    /// <summary>Returns this effect and all that belong to it.</summary>
    private List<ParticleEffect> FindParts()
    {
        parts.Clear();
        Object.GetAllInChildren(parts);
        return parts;
    }

    private bool HaveAllPartsStopped()
    {
        if (Object.Children.Count > 0)
        {
            foreach (var effect in FindParts())
            {
                if (effect != this && effect.IsEnabled && effect.state != State.Stopped)
                {
                    return false;
                }
            }
        }
        return true;
    }
}
