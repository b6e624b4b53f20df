/*
 * Joins a seat, which the base class gets as its Spot, with a bowl that collects things until
 * Flush empties it. A guest on the seat locks the lid, and a resident who has settled is asked to
 * excrete; DropPoo adds an item to the bowl. Flush shrinks the content, then EmptyBowl removes the
 * items and restores the scale, and isFlushing spans the whole sequence.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat over a bowl, which holds what falls in until it is flushed.</summary>
public sealed class Toilet : SpotFurniture
{
    private const float FlushTime = 1;
    private const float EmptyScale = 0.1f;

    [Required] public SitSpot sitSpot = null!;

    /// <summary>The bowl.</summary>
    [Required] public KeepSpot keepSpot = null!;
    public TouchItem? flushUiitem;
    public Door? lid;
    public ParticleEffect? flushEffect;
    public Sound? flushShotSound;
    public ParticleEffect? dropPooShotEffect;
    public Sound? dropPooShotSound;

    private bool isFlushing;

    protected override HoldingSpot Spot => sitSpot;
    protected override UsageEffects Effects => default;

    public void Flush()
    {
        // The flag stays set through the shrinking and the pause in EmptyBowl, 1 + 1 = 2 seconds,
        // so a second tap can't start a rival tween on the same scale.
        if (isFlushing || keepSpot.ChildObjects.Count == 0)
        {
            return;
        }
        isFlushing = true;
        PlayEffect(flushEffect, loop: false);
        PlayShotSound(flushShotSound);
        var content = keepSpot.GetChildParent(); // not the whole bowl, which has to take what is thrown after it
        Stage.Tweens.Value(1, EmptyScale, FlushTime, DelayedCall, size => content.LocalScale = new(size)).Then(EmptyBowl);
    }

    public void DropPoo(Item poo)
    {
        keepSpot.AddChild(poo, playAnimate: true);
        PlayShotEffect(dropPooShotEffect, keepSpot.Object, poo.Position);
        PlayShotSound(dropPooShotSound);
    }

    protected override void OnObjectAwake()
    {
        base.OnObjectAwake();
        flushUiitem?.Clicked.Add(Flush);
    }

    protected override void OnAdd(DraggableObject guest)
    {
        (guest as Resident)?.Care.StartUseToilet(this);
        lid?.Lock();
    }

    protected override void OnRemove(DraggableObject guest)
    {
        (guest as Resident)?.Care.StopUseToilet();
        lid?.Unlock();
    }

    protected override void OnSettle(DraggableObject guest) => (guest as Resident)?.Care.Excrete(force: false);

    private void EmptyBowl()
    {
        // Loops over a copy, because removing a thing may change ChildObjects; children that
        // aren't items stay.
        foreach (var thing in keepSpot.ChildObjects.OfType<Item>().ToArray())
        {
            thing.Object.SetActive(false);
            thing.Remove();
        }
        Stage.Tweens.Delay(FlushTime, DelayedCall, () =>
        {
            keepSpot.GetChildParent().LocalScale = new(1);
            isFlushing = false;
        });
    }
}
