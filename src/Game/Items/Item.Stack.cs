using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// One thing on another: a cup on a dish. They are carried, put away and thrown away together, until somebody takes the upper one.
public partial class Item
{
    /// <summary>The upper thing stands a little before the lower one.</summary>
    private const float Before = 0.001f;

    public ItemStackSpot stackSpot = new();

    /// <summary>It can stand on other things.</summary>
    public bool allowStackChild;

    /// <summary>Others can stand on it.</summary>
    public bool allowStackParent;

    private HeldPoint? top;

    /// <summary>What stands on it.</summary>
    public Item? StackItem => top?.Thing as Item;

    /// <summary>Something stands on it: then it lies still, whatever it does otherwise.</summary>
    public bool IsStackParent => StackItem is not null;

    /// <summary>That on which it stands.</summary>
    public Item? ItemStackParent => State == ObjectState.Stack ? (Holder as HeldPoint)?.Owner as Item : null;

    protected override bool LooksIdle => IsStackParent;

    /// <summary>Whether that could stand on it now.</summary>
    public virtual bool VerifyStackItem(Item item) =>
        allowStackParent && !IsStackParent && !IsDoingSomething && !IsOnDisplay
        && item.allowStackChild && !item.IsDoingSomething && !item.IsOnDisplay
        && !item.Carries(Object) && stackSpot.Accepts(item);

    /// <summary>Takes it on top, or lets it fall where this stands.</summary>
    public virtual void AddItemToStack(Item item, bool playAnimate)
    {
        if (!VerifyStackItem(item))
        {
            item.Drop(GetDragObjectParent().GetBasePosition().Y - item.GetSize().Z, playAnimate);
            return;
        }
        top ??= MakeTop();
        top.Take(item, playAnimate);
        if (!VerifyParentSize())
        {
            top.Drop(playAnimate);
        }
    }

    /// <summary>How large it would be in another state, with all that stands on it.</summary>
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

    public override float GetLeftExtents(bool ignoreFlip) =>
        WithStack(base.GetLeftExtents(ignoreFlip), IsMirrored && !ignoreFlip ? StackItem?.GetRightExtents(false) : StackItem?.GetLeftExtents(false));

    public override float GetRightExtents(bool ignoreFlip) =>
        WithStack(base.GetRightExtents(ignoreFlip), IsMirrored && !ignoreFlip ? StackItem?.GetLeftExtents(false) : StackItem?.GetRightExtents(false));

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

    /// <summary>Whether all of it together still fits into the shelf on which the lowest one stands.</summary>
    private bool VerifyParentSize() => ItemStackParent?.VerifyParentSize() ?? (Holder as KeepSpot)?.VerifyItemSize(this) ?? true;

    private static float WithStack(float own, float? upper) => MathF.Max(own, upper ?? own);

    /// <summary>It hangs on what is seen of the thing, so that it swings along.</summary>
    private HeldPoint MakeTop()
    {
        var seen = feel?.Object ?? axis;
        var point = Stage.Create("stack-point", seen);
        point.LocalPosition = new(0, stackSpot.stackHeight - OwnSize.Y / 2, -Before);
        var made = new HeldPoint(this, point, ObjectState.Stack) { PlaceOf = thing => new(0, thing.GetBottomExtents(true), 0) };
        made.OnChange.Add(() => RefreshState(false));
        made.OnSettled.Add(ShowStacked);
        return made;
    }

    private void ShowStacked(DraggableObject item, bool playAnimate)
    {
        item.SetSortingOrder(stackSpot.stackSortingOrder);
        item.SwitchMode(ModeOfHeld);
        GetDragObjectParent().ReturnToArea(); // all together they may be wider than the room is there
        if (playAnimate)
        {
            PlayShotEffect(GetStackItemShotEffect(), axis, axis.Position + new Vector3(0, stackSpot.stackHeight, 0));
            PlayShotSound(GetStackItemShotSound());
        }
    }
}
