using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Items hidden in a piece of furniture. A tap on it also brings out one of them.</summary>
public sealed class HiddenItems : Component
{
    /// <summary>Items appear at this many positions in turn, this far apart, so that they don't hide each other.</summary>
    private const int Positions = 5;
    private const float Gap = 60;

    /// <summary>No more items come out while this many are lying around, or one of each if that is more.</summary>
    private const int MaxItemsOut = 6;

    /// <summary>Seconds until the sound, so that the furniture's own sound is heard first.</summary>
    private const float SoundDelay = 0.35f;

    /// <summary>The items. All of them come out, in random order, before any comes out again.</summary>
    [Main] public DraggableObject[] things = [];

    /// <summary>Seconds until another item can come out.</summary>
    public float cooldown = 6;
    public ParticleEffect? shotEffect;
    public Sound? shotSound;

    private readonly List<DraggableObject> itemsOut = [];
    private int next;
    private int givenCount;
    private double readyAt;

    private Furniture Owner => Object.GetInParents<Furniture>()!;

    protected override void OnAwake() => WhileEnabled(Owner.uiItem.Clicked, BringOutItem);

    private void BringOutItem()
    {
        var parent = Owner.GetAreaParent()?.DraggableObjectParent;
        itemsOut.RemoveAll(thing => !thing.Object.IsActive || thing.Object.Parent != parent);
        if (Stage.Clock.Now < readyAt || things.Length == 0 || itemsOut.Count >= Math.Max(MaxItemsOut, things.Length))
        {
            return;
        }
        readyAt = Stage.Clock.Now + cooldown;
        if (next == 0)
        {
            Stage.Random.Shuffle<DraggableObject>(things);
        }
        var position = Position + new Vector3(Gap * (givenCount++ * 2 % Positions - Positions / 2), 0, 0);
        var found = Stage.SpawnFromPool(things[next], parent, position, things[next].Object.Turn);
        found.ReturnToArea();
        found.GrowIn();
        itemsOut.Add(found);
        next = (next + 1) % things.Length;
        Owner.PlayShotEffect(shotEffect, Position);
        Stage.Tweens.Delay(SoundDelay, Object.Id, () => Owner.PlayShotSound(shotSound));
    }
}
