using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is put into it is done after a while: in a pan, a pot, a toaster. What can't be cooked stays as it is.</summary>
public abstract class CookingWare : Item_Tool
{
    /// <summary>The seconds until it is done.</summary>
    public float cookDuration = 1;

    /// <summary>What is seen, heard and played when something is done.</summary>
    public ParticleEffect? cookShotEffect;
    public Sound? cookShotSound;
    public string cookAnimationState = "idle";

    /// <summary>Something was put in before the eyes of the child, who is told when it is done.</summary>
    private bool isWatched;

    /// <summary>What it does to things.</summary>
    protected abstract ItemTransformationTrigger Trigger { get; }

    /// <summary>It cooks by itself, or is hot enough.</summary>
    protected virtual bool IsHot => true;

    /// <summary>Begins to cook, if it is hot. What comes in meanwhile is done, too.</summary>
    public void Cook(bool playAnimate)
    {
        isWatched |= playAnimate;
        if (IsHot && !IsDoingSomething && !IsStackParent)
        {
            Work.Begin(this, cookDuration, Finish);
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        foreach (var spot in HoldingSpots)
        {
            // What comes of something is put in its place, and may go on cooking.
            spot.OnOrganizeChildComplete.Add((_, playAnimate) => Cook(playAnimate));
        }
    }

    private void Finish()
    {
        bool playAnimate = isWatched;
        isWatched = false;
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
