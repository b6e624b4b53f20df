using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Removes the items that are dropped into it. Items that content marks as needed reappear where they were.</summary>
public sealed class Bin : DropTargetFurniture
{
    private const float SinkTime = 0.25f;

    /// <summary>The opening, and the point at which an item has sunk and disappears. Both need the same parent.</summary>
    [Required] public SceneObject dropPoint = null!;
    [Required] public SceneObject removePoint = null!;

    /// <summary>The lid, which is open while an item sinks in.</summary>
    public Animator? lid;
    public ParticleEffect? removeEffect;
    public Sound? removeShotSound;

    [Inline] public ItemFilter itemFilter = new();

    protected override float MaxDepth => dropPoint.Position.Z - Position.Z;

    protected override bool TryTake(DraggableObject thing)
    {
        if (thing is not Item { IsEnableDestroyCommand: true, IsDoingSomething: false } item || !detector.IsInRange(item.Axis.Position)
            || !itemFilter.Allows(item))
        {
            return false;
        }
        lid?.SetBool("isOpen", true);
        Stage.Tweens.Kill(item.Object.Id);
        item.LockMode();
        item.Object.SetParent(removePoint.Parent);
        Sink(item, dropPoint).Then(() =>
        {
            Sink(item, removePoint);
            Stage.Tweens.Scale(item.Object, Vector2.Zero, SinkTime, item.Object.Id).Then(() => Swallow(item));
        });
        return true;
    }

    private Tween Sink(Item item, SceneObject to)
    {
        var position = to.LocalPosition + new Vector3(0, item.GetBottomExtents(false), 0);
        item.LocalPosition = item.LocalPosition with { Z = position.Z };
        return Stage.Tweens.MoveLocal(item.Object, position, SinkTime, item.Object.Id);
    }

    private void Swallow(Item item)
    {
        item.Remove();
        lid?.SetBool("isOpen", false);
        PlayEffect(removeEffect, loop: false);
        PlayShotSound(removeShotSound);
    }
}
