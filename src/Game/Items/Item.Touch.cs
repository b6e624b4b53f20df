using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// What a finger does with it: tapped it may become something else, and let go over another thing it goes onto or into that.
public partial class Item
{
    private static readonly ColliderFilter Things = new(1 << GameLayers.SpecialObject);

    [ThreadStatic]
    private static List<Collider>? found;

    /// <summary>A finger has let go of it in the air, so that it is heard only where it comes to rest.</summary>
    private bool isUnheard;

    /// <summary>A tap makes another thing of it.</summary>
    private bool BecomesByTap =>
        !IsCarried && !IsOnDisplay && State != ObjectState.Hang && IsAvailable && VerifyTransformation(ItemTransformationTrigger.OnClick);

    /// <summary>Takes in what was dropped onto it, or leaves that to whatever else is there.</summary>
    protected virtual bool TakeDropped(Item item)
    {
        if (State is ObjectState.Custom || IsOnDisplay)
        {
            return false;
        }
        if (MixUpItem(item, playAnimate: true))
        {
            return true;
        }
        if (HoldingSpots.FirstOrDefault(spot => spot.Wants(item)) is { } inside)
        {
            inside.AddChild(item, playAnimate: true);
            return true;
        }
        if (State is not (ObjectState.Idle or ObjectState.Keep or ObjectState.Stack) || !VerifyStackItem(item))
        {
            return false;
        }
        AddItemToStack(item, playAnimate: true);
        return true;
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        bool becomes = BecomesByTap;
        if (!becomes || GetTransformationShotEffect() is null)
        {
            PlayShotEffect(joy, Object, GetTopPosition()); // so that its face stays free
        }
        if (becomes)
        {
            Transformation(ItemTransformationTrigger.OnClick, playAnimate: true);
        }
        else if (moves.Length > 0)
        {
            move = (move + Stage.Random.Range(1, moves.Length)) % moves.Length;
            anim?.Play(moves[move]);
        }
    }

    protected override void OnObjectDragEnd()
    {
        base.OnObjectDragEnd();
        isUnheard = !IsNoGravity;
    }

    /// <summary>Hands and other things have sounds of their own.</summary>
    protected override void OnSettled()
    {
        base.OnSettled();
        if (isUnheard && (State is ObjectState.Keep or ObjectState.Hang || Holder is KeepBookSpot or KeepPlantSpot))
        {
            PlayShotSound(base.GetDragEndSound());
        }
        isUnheard = false;
    }

    /// <summary>The nearest one that wants it takes it: where its foot is, or else where it is itself.</summary>
    protected override void GoOntoThings()
    {
        if (State != ObjectState.Idle || DraggableMode != DraggableMode.Normal || IsRemoving)
        {
            return;
        }
        found ??= [];
        foreach (var point in new[] { GetBasePosition(), Position })
        {
            Stage.Physics.FindAt(point.AsVector2(), Things, found);
            if (found.Exists(collider => collider.Object.Get<Item>() is { } other && other != this && !IsCovered(other) && other.TakeDropped(this)))
            {
                return;
            }
        }
    }

    /// <summary>Who feeds somebody doesn't mean the pancake behind her, nor what stands behind the shut leaf of a cupboard.</summary>
    private bool IsCovered(Item thing) => DoubleDoor.Shuts(thing.Object, PlaceLetGo)
        || found!.Exists(collider => collider.Object.Get<Character>() is { } who && who.Position.Z < thing.Position.Z && !thing.Object.IsBelow(who.Object));
}
