using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A swing in a tree. Each time it swings, one item may fall out of the crown.</summary>
public sealed class SwingTree : SwayingFurniture
{
    [Required] public SitSpot sitSpot = null!;

    /// <summary>Holds the items in the crown.</summary>
    [Required] public KeepSpot keepSpot = null!;
    public ParticleEffect? swingLoopEffect;
    public Sound? swingLoopSound;
    public float swingDuration = 5;

    /// <summary>The chance that an item falls, in percent.</summary>
    public float dropItemChance = 50;

    protected override IEnumerable<GuestSpot?> Spots => [sitSpot];
    protected override Sway Sway => new("swing", swingDuration, swingLoopEffect, swingLoopSound);

    [Operation]
    public void Swing() => Begin();

    protected override void OnPeak()
    {
        base.OnPeak();
        var things = keepSpot.ChildObjects.ToArray();
        Stage.Random.Shuffle(things);
        if (Array.Find(things, _ => Stage.Random.Happens(dropItemChance)) is { } loosest)
        {
            keepSpot.RemoveChild(loosest, playAnimate: true);
        }
    }
}
