using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Touch: a tap may turn the item into another one, and an item dropped over another one goes onto or into it.
public partial class Item
{
    private static readonly ColliderFilter Draggables = new(1 << GameLayers.SpecialObject);

    private int lastAnimation;

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        PlayShotEffect(tapEffect, Object, GetTopPosition()); // above the item, so as not to cover it
        if (!IsOnDisplay && State != ObjectState.Hang)
        {
            Transformation(ItemTransformationTrigger.OnClick, playAnimate: true);
        }
        if (!IsRemoving && tapAnimations.Length > 0)
        {
            lastAnimation = (lastAnimation + Stage.Random.Range(1, tapAnimations.Length)) % tapAnimations.Length;
            anim?.Play(tapAnimations[lastAnimation]);
        }
    }

    /// <summary>Keeps the drawing under the finger: a boat floats above its position, and an umbrella is held below its middle.</summary>
    protected override void OnObjectDragStart()
    {
        MoveToDrawing();
        base.OnObjectDragStart();
    }

    /// <summary>Offers the item to the items at its base, then to those at its centre, from front to back.</summary>
    private void OfferToItems()
    {
        if (State != ObjectState.Idle || DraggableMode != DraggableMode.Normal || IsRemoving)
        {
            return;
        }
        var hits = new List<Collider>();
        foreach (var point in new[] { GetBasePosition(), Position })
        {
            Stage.Physics.FindAt(point.AsVector2(), Draggables, hits);
            if (hits.Exists(collider => collider.Object.Get<Item>() is { } other && other != this && !IsCovered(other, hits)
                && other.TakeDropped(this)))
            {
                return;
            }
        }
    }

    /// <summary>Lets the item fall in front of the one on which it was dropped, unless something has taken it.</summary>
    protected override void OnObjectTouchEnd()
    {
        base.OnObjectTouchEnd();
        if (!HasLeft || !IsUnclaimed)
        {
            return;
        }
        var hits = new List<Collider>();
        Stage.Physics.FindAt(GetBasePosition().AsVector2(), Draggables, hits);
        var lower = hits.Select(static collider => collider.Object.Get<Item>()).FirstOrDefault(other =>
            other is { State: ObjectState.Idle or ObjectState.Keep or ObjectState.Stack }
            && !other.Object.IsBelow(Object) && !IsCovered(other, hits));
        lower?.DropInFront(this, playAnimate: true);
    }

    /// <summary>Mixes with, takes in or stacks an item dropped onto this one. Returns whether it did any of these.</summary>
    private bool TakeDropped(Item item)
    {
        if (!isReceptive || State == ObjectState.Custom || IsOnDisplay)
        {
            return false;
        }
        if (MixUpItem(item, playAnimate: true))
        {
            return true;
        }
        if (HoldingSpots.FirstOrDefault(spot => spot.WouldTake(item)) is { } inside)
        {
            var below = inside.ChildObjects.OfType<Item>().Where(held => held.objectCollider.Contains(item.Position.AsVector2()));
            if (!below.Any(held => held.TakeDropped(item))) // honey goes onto the pancake in a pan, not next to it
            {
                inside.AddChild(item, playAnimate: true);
            }
            return true;
        }
        if (State is not (ObjectState.Idle or ObjectState.Keep or ObjectState.Stack) || !VerifyStackItem(item))
        {
            return false;
        }
        AddItemToStack(item, playAnimate: true);
        return true;
    }

    /// <summary>Whether the other item is behind a character or a closed cupboard door, so that the player didn't aim at it.</summary>
    private bool IsCovered(Item thing, List<Collider> hits) => DoubleDoor.IsCoveredByLeaf(thing.Object, ReleasePoint)
        || hits.Exists(collider => collider.Object.Get<Character>() is { } other
            && other.Position.Z < thing.Position.Z && !thing.Object.IsBelow(other.Object));
}
