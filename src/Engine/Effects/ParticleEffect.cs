namespace Marigold.Engine;

/// <summary>
/// A short cloud of small pictures: steam, hearts, a splash. Effects on objects below it are parts of it: they play, repeat and stop
/// with it.
/// </summary>
public sealed partial class ParticleEffect : Drawable
{
    private enum State
    {
        Still,
        Playing,

        /// <summary>Nothing new comes, but the last particles are still on their way.</summary>
        LivingOut,
    }

    private readonly List<ParticleEffect> family = [];
    private ParticleEffect head;
    private State state;

    public ParticleEffect()
    {
        head = this;
    }

    public bool IsPlaying => state == State.Playing;

    /// <summary>Its last particle is gone. Whoever borrowed it for one moment takes it back here.</summary>
    public Event<ParticleEffect> Finished { get; } = new();

    public void Play()
    {
        foreach (var effect in Family())
        {
            effect.Begin();
        }
    }

    /// <summary>Ends it: at once, or so that the particles in the air live out their time.</summary>
    public void Stop(bool clear = false)
    {
        foreach (var effect in Family())
        {
            effect.End(clear);
        }
    }

    protected internal override void OnEnable()
    {
        base.OnEnable();
        head = Object.Parent?.GetInParents<ParticleEffect>()?.head ?? this;

        // Somebody waits to take it back: if it was hidden meanwhile it only has to end, not to begin again.
        bool wasHidden = state != State.Still && head.Finished.HasHandlers;
        if (head.playWhenShown && !wasHidden)
        {
            Begin();
        }
        isToWarmUp = head.loop;
    }

    protected internal override void OnDisable()
    {
        base.OnDisable();
        count = 0;
        if (!head.playWhenShown)
        {
            state = State.Still;
        }
    }

    protected internal override void OnUpdate()
    {
        if (state == State.Still || (IsPlaying && head.loop && !isSeen))
        {
            return;
        }
        if (isToWarmUp)
        {
            WarmUp();
        }
        Advance(FrameClock.FrameTime);
        if (IsPlaying && !head.loop && elapsed >= delay + time)
        {
            state = State.LivingOut;
        }
        if (state == State.LivingOut && count == 0 && (head != this || IsLastOfFamily()))
        {
            state = State.Still;
            Finished.Raise(this);
        }
    }

    private void Begin()
    {
        if (IsEnabled)
        {
            state = State.Playing;
            isToWarmUp = false;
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
            state = State.LivingOut;
        }
    }

    /// <summary>Itself and all its parts.</summary>
    private List<ParticleEffect> Family()
    {
        family.Clear();
        Object.GetAllInChildren(family);
        return family;
    }

    private bool IsLastOfFamily()
    {
        if (Object.Children.Count > 0)
        {
            foreach (var effect in Family())
            {
                if (effect != this && effect.IsEnabled && effect.state != State.Still)
                {
                    return false;
                }
            }
        }
        return true;
    }
}
