using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Stacking: one item stands on another, such as a cup on a dish, and is carried along until it is taken off.
public partial class Item
{
    /// <summary>How far the upper item is in front of the lower one.</summary>
    private const float DepthGap = 0.001f;

    public ItemStackSpot stackSpot = new();

    /// <summary>Whether the item can stand on others.</summary>
    public bool allowStackChild;

    /// <summary>Whether another item can stand on this one.</summary>
    public bool allowStackParent;

    private HeldPoint? stackPoint;

    /// <summary>The item that stands on this one.</summary>
    public Item? StackItem => stackPoint?.Thing as Item;

    /// <summary>Whether another item stands on this one, which disables most of its functions.</summary>
    public bool IsStackParent => StackItem is not null;

    /// <summary>The item on which this one stands.</summary>
    public Item? ItemStackParent => State == ObjectState.Stack ? (Holder as HeldPoint)?.Owner as Item : null;

    protected override bool LooksIdle => IsStackParent;

    /// <summary>Whether the other item can be put on this one now.</summary>
    public bool VerifyStackItem(Item item) =>
        allowStackParent && IsUsable && !IsOnDisplay
        && item.allowStackChild && !item.IsDoingSomething && !item.IsOnDisplay
        && !item.Carries(Object) && stackSpot.Accepts(item);

    /// <summary>Puts another item on top of this one. If it doesn't fit, it falls to the floor in front.</summary>
    public virtual void AddItemToStack(Item item, bool playAnimate)
    {
        if (!VerifyStackItem(item))
        {
            DropInFront(item, playAnimate);
            return;
        }
        stackPoint ??= CreateStackPoint();
        stackPoint.Take(item, playAnimate);
        if (!VerifyParentSize())
        {
            stackPoint.Drop(playAnimate);
        }
    }

    /// <summary>The item's size in another state, including everything stacked on it.</summary>
    public override Vector3 GetSize(ObjectState state)
    {
        var size = base.GetSize(state);
        if (StackItem is not { } item)
        {
            return size;
        }
        var upper = item.GetSize(ObjectState.Stack);
        return new(MathF.Max(size.X, upper.X), upper.Y + stackSpot.stackHeight * scales.Of(state), size.Z);
    }

    public override float GetLeftExtents(bool ignoreFlip) => WithStack(
        base.GetLeftExtents(ignoreFlip),
        IsMirrored && !ignoreFlip ? StackItem?.GetRightExtents(false) : StackItem?.GetLeftExtents(false));

    public override float GetRightExtents(bool ignoreFlip) => WithStack(
        base.GetRightExtents(ignoreFlip),
        IsMirrored && !ignoreFlip ? StackItem?.GetLeftExtents(false) : StackItem?.GetRightExtents(false));

    public override void CollectChildObject(bool registeredOnly, bool playAnimate)
    {
        if (StackItem is { } item)
        {
            Collect(item, registeredOnly, playAnimate);
        }
        base.CollectChildObject(registeredOnly, playAnimate);
    }

    protected override void ReleaseChildObjects()
    {
        StackItem?.Remove();
        base.ReleaseChildObjects();
    }

    protected override void RefreshChildObjectMode()
    {
        StackItem?.SwitchMode(ModeOfHeld);
        base.RefreshChildObjectMode();
    }

    protected override void OnObjectStart()
    {
        if (stackSpot.starterStackItem is { } item)
        {
            AddItemToStack(item, playAnimate: false);
        }
    }

    /// <summary>Whether the whole stack still fits into the spot that holds its lowest item.</summary>
    private bool VerifyParentSize() => ItemStackParent?.VerifyParentSize() ?? (Holder as KeepSpot)?.VerifyItemSize(this) ?? true;

    private static float WithStack(float own, float? upper) => MathF.Max(own, upper ?? own);

    /// <summary>Creates the point that holds the upper item, attached to the visible part of this one so that both swing alike.</summary>
    private HeldPoint CreateStackPoint()
    {
        var visual = carryMotion?.Object ?? axis;
        var point = Stage.Create("stack-point", visual);
        point.LocalPosition = new(0, stackSpot.stackHeight - OwnSize.Y / 2, -DepthGap);
        var made = new HeldPoint(this, point, ObjectState.Stack) { PositionOf = thing => new(0, thing.GetBottomExtents(true), 0) };
        made.OnChange.Add(() => RefreshState(false));
        made.OnSettled.Add(OnStacked);
        return made;
    }

    private void OnStacked(DraggableObject item, bool playAnimate)
    {
        item.SetSortingOrder(stackSpot.stackSortingOrder);
        item.SwitchMode(ModeOfHeld);
        GetDragObjectParent().ReturnToArea(); // the stack may be too wide for its place at the edge of the area
        if (playAnimate)
        {
            PlayShotEffect(GetStackItemShotEffect(), axis, axis.Position + new Vector3(0, stackSpot.stackHeight, 0));
            PlayShotSound(GetStackItemShotSound());
        }
    }
}
