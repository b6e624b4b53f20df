using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A lamp with spirits in it, one of which comes out at each tap.</summary>
public sealed class Item_SpiritLamp : Item
{
    /// <summary>Where the spirits come out.</summary>
    [Required] public SceneObject summonPoint = null!;

    /// <summary>Played when the lamp is tapped, and when a spirit has come out.</summary>
    public ParticleEffect? summonEffect;
    public Sound? summonShotSound;
    public ParticleEffect? summonCompleteShotEffect;
    public Sound? summonCompleteShotSound;
    public string summonAnimationState = "idle";

    /// <summary>Seconds from the tap until the spirit comes out.</summary>
    public float summonDelay = 1;

    /// <summary>The spirits in the lamp.</summary>
    [Required] public List<SpiritData> resultSpiritsData = [];

    /// <summary>The spirits that are out. When one is removed from the game, the lamp can release it again.</summary>
    private readonly Dictionary<SpiritData, DraggableObject> released = [];

    /// <summary>The spirits that are still in the lamp and have a template.</summary>
    private List<(SpiritData Key, Spirit Template)> Remaining =>
    [
        .. from key in resultSpiritsData.Distinct()
           where !released.ContainsKey(key)
           let template = SpiritConfig.Prefab.GetPrefab(key)?.Find<Spirit>()
           where template is not null
           select (key, template),
    ];

    public void Summon(bool playAnimate)
    {
        if (!IsUsable || Remaining.Count == 0)
        {
            return;
        }
        if (playAnimate)
        {
            anim?.Play(summonAnimationState);
            PlayEffect(summonEffect, loop: false);
            PlayShotSound(summonShotSound);
        }
        Work.Begin(this, summonDelay, () => Release(playAnimate));
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hold)
        {
            Summon(playAnimate: true);
        }
    }

    private void Release(bool playAnimate)
    {
        if (!IsInArea || Remaining is not { Count: > 0 } remaining)
        {
            return;
        }
        var (key, template) = Stage.Random.Pick(remaining);
        var spirit = Spawn(template, summonPoint.Position, playAnimate);
        released.Add(key, spirit);
        spirit.OnRemove.Add(_ => released.Remove(key));
        PutDown(spirit, playAnimate);
        if (playAnimate)
        {
            PlayShotEffect(summonCompleteShotEffect, summonPoint.Position);
            PlayShotSound(summonCompleteShotSound);
        }
    }
}
