using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pan, a pot or a toaster, which cooks the items in it. Items that can't be cooked stay as they are.</summary>
public abstract class Cookware : Item_Tool
{
    /// <summary>Seconds until the items are done.</summary>
    public float cookDuration = 1;

    /// <summary>Effect, sound and animation played when an item is done.</summary>
    public ParticleEffect? cookShotEffect;
    public Sound? cookShotSound;
    public string cookAnimationState = "idle";

    /// <summary>The cooking in progress. It doesn't make the item busy, so that the item can be put somewhere else meanwhile.</summary>
    protected TimedAct Cooking { get; } = new();

    /// <summary>The transformation that cooking triggers.</summary>
    protected abstract ItemTransformationTrigger Trigger { get; }

    /// <summary>Whether it is hot enough to cook.</summary>
    protected virtual bool IsHot => true;

    /// <summary>Starts cooking, if it is hot. Items added meanwhile are done at the same time.</summary>
    public void Cook(bool playAnimate)
    {
        if (IsHot && IsUsable)
        {
            Cooking.Begin(this, cookDuration, () => Finish(playAnimate));
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        foreach (var spot in HoldingSpots)
        {
            // A cooked item is put in the same spot, which starts this again: it may be cooked further.
            spot.OnOrganizeChildComplete.Add((_, playAnimate) => Cook(playAnimate));
        }
    }

    private void Finish(bool playAnimate)
    {
        var done = Content.OfType<Item>().Where(item => item.VerifyTransformation(Trigger)).ToList();
        done.ForEach(item => item.Transformation(Trigger, playAnimate: true));
        if (done.Count > 0 && playAnimate)
        {
            anim?.Play(cookAnimationState);
            PlayShotEffect(cookShotEffect);
            PlayShotSound(cookShotSound);
        }
    }
}
