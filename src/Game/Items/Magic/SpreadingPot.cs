using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A pot whose cloud does something to everybody around it.</summary>
public abstract class SpreadingPot : Item
{
    /// <summary>What comes out of it.</summary>
    public ParticleEffect? spreadEffect;
    public Sound? spreadShotSound;

    /// <summary>The seconds until it does its work, and until the pot is full again.</summary>
    public float spreadDelay;
    public float spreadDuration;

    public float spreadRadius = 100;

    /// <summary>Lets the cloud out.</summary>
    public void Spread(bool playAnimate)
    {
        if (IsStackParent || IsDoingSomething)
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

    /// <summary>The cloud has come to somebody.</summary>
    protected abstract void Reach(Resident who);

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (State is ObjectState.Idle or ObjectState.Keep)
        {
            Spread(playAnimate: true);
        }
    }
}
