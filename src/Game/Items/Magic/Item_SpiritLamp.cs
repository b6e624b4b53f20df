using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Spirits live in it. Each rub lets one of them out, and none of them ever goes back in.</summary>
public sealed class Item_SpiritLamp : Item
{
    /// <summary>Where they come out.</summary>
    [Required] public SceneObject summonPoint = null!;

    /// <summary>What is seen and heard when it is rubbed, and when somebody is out.</summary>
    public ParticleEffect? summonEffect;
    public Sound? summonShotSound;
    public ParticleEffect? summonCompleteShotEffect;
    public Sound? summonCompleteShotSound;
    public string summonAnimationState = "idle";

    /// <summary>The seconds between the two.</summary>
    public float summonDelay = 1;

    /// <summary>Who lives in it.</summary>
    [Required] public List<SpiritData> resultSpiritsData = [];

    /// <summary>Who is out. Whoever leaves the palace is in the lamp again.</summary>
    private readonly Dictionary<SpiritData, DraggableObject> guests = [];

    /// <summary>Those who are still in it, and are drawn.</summary>
    private Dictionary<SpiritData, Spirit> Inhabitants => resultSpiritsData.Distinct()
        .Where(spirit => !guests.ContainsKey(spirit) && SpiritConfig.Prefab.GetPrefab(spirit)?.Find<Spirit>() is not null)
        .ToDictionary(spirit => spirit, spirit => SpiritConfig.Prefab.GetPrefab(spirit)!.Find<Spirit>()!);

    public void Summon(bool playAnimate)
    {
        if (IsDoingSomething || IsStackParent || Inhabitants.Count == 0)
        {
            return;
        }
        if (playAnimate)
        {
            anim?.Play(summonAnimationState);
            PlayEffect(summonEffect, loop: false);
            PlayShotSound(summonShotSound);
        }
        Work.Begin(this, summonDelay, () => LetOut(playAnimate));
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hold)
        {
            Summon(playAnimate: true);
        }
    }

    private void LetOut(bool playAnimate)
    {
        if (Inhabitants.ToList() is not { Count: > 0 } inhabitants)
        {
            return;
        }
        var (who, template) = Stage.Random.Pick(inhabitants);
        var spirit = BringOut(template, summonPoint.Position, playAnimate);
        guests.Add(who, spirit);
        spirit.OnRemove.Add(_ => guests.Remove(who));
        PutDown(spirit, playAnimate);
        if (playAnimate)
        {
            PlayShotEffect(summonCompleteShotEffect, summonPoint.Position);
            PlayShotSound(summonCompleteShotSound);
        }
    }
}
