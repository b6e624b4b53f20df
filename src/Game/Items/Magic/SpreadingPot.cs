using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pot that releases a cloud when it is tapped, which affects all people and animals nearby.</summary>
public abstract class SpreadingPot : Item
{
    /// <summary>Effect and sound of the cloud.</summary>
    public ParticleEffect? spreadEffect;
    public Sound? spreadShotSound;

    /// <summary>Seconds until the cloud has its effect, and from then until the pot can be used again.</summary>
    public float spreadDelay;
    public float spreadDuration;

    public float spreadRadius = 100;

    /// <summary>Releases the cloud.</summary>
    public void Spread(bool playAnimate)
    {
        if (!IsUsable)
        {
            return;
        }
        Work.Begin(this, spreadDelay, () => Neighbours.Around(Axis, spreadRadius).ForEach(Reach), spreadDuration);
        if (playAnimate)
        {
            anim?.Play("jelly");
            PlayEffect(spreadEffect, loop: false);
            PlayShotSound(spreadShotSound);
        }
    }

    /// <summary>Applies the effect of the cloud to a character.</summary>
    protected abstract void Reach(Resident character);

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep)
        {
            Spread(playAnimate: true);
        }
    }
}
