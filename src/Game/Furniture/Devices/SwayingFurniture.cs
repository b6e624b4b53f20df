using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How furniture sways: the animation, its duration in seconds, and the effect and sound that loop with it.</summary>
public readonly record struct Sway(string Motion, float Duration, ParticleEffect? Effect, Sound? Sound);

/// <summary>Furniture that sways for a while when a guest arrives. Halfway through, its guests may become happy.</summary>
public abstract class SwayingFurniture : Furniture
{
    [Required] public Animator animator = null!;

    /// <summary>The chance that a guest becomes happy, in percent.</summary>
    public float happyChance = 50;

    private readonly TimedAct swaying = new();

    /// <summary>The spots of the guests who sway with it.</summary>
    protected abstract IEnumerable<GuestSpot?> Spots { get; }

    protected abstract Sway Sway { get; }

    protected void Begin()
    {
        var (motion, duration, effect, sound) = Sway;
        if (swaying.Begin(this, duration / 2, OnPeak, duration / 2, End))
        {
            animator.Play(motion);
            SetLoop(effect, sound, isOn: true);
        }
    }

    protected virtual void OnPeak()
    {
        foreach (var spot in Spots)
        {
            foreach (var guest in spot?.ChildObjects.OfType<Resident>() ?? [])
            {
                if (Stage.Random.Happens(happyChance))
                {
                    guest.EmotionDisplay(Emotion.Happy, playAnimate: true);
                }
            }
        }
    }

    protected override void OnObjectAwake()
    {
        animator.keepsStateWhenHidden = true;
        foreach (var spot in Spots)
        {
            spot?.OnOrganizeChildComplete.Add((_, playAnimate) =>
            {
                if (playAnimate)
                {
                    Begin();
                }
            });
        }
    }

    private void End()
    {
        SetLoop(Sway.Effect, Sway.Sound, isOn: false);
    }
}
