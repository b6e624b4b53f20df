using System.Numerics;

namespace Marigold.Game;

/// <summary>
/// Lets a character notice objects that fingers carry nearby. The eyes follow the object, and the part of the body that would take it gets
/// ready. When the finger lets go, that part takes it. If several characters could take it, the one with the best claim does. Characters
/// that sleep don't look at anything, but can still be given a nightcap.
/// </summary>
public sealed class Senses(Resident resident)
{
    /// <summary>How close a carried object must be for a character to look at it.</summary>
    private const float SightDistance = 420;

    private readonly BodyParts parts = new();

    /// <summary>The carried objects in sight, starting with the nearest.</summary>
    private readonly List<DraggableObject> seen = [];

    /// <summary>The animator parameter that is set for the nearest one.</summary>
    private string? reaction;

    internal void Add(BodyPart part) => parts.Add(part);

    internal void Update()
    {
        bool isHidden = resident.DraggableMode == DraggableMode.Lock; // behind a closed curtain, for example
        bool isAware = !isHidden && (resident.IsAwake || resident.State == ObjectState.Sleep);
        for (int i = seen.Count - 1; i >= 0; i--)
        {
            if (!isAware || !IsNoticeable(seen[i]) || DistanceTo(seen[i]) > SightDistance)
            {
                Forget(seen[i]);
            }
        }
        if (isAware)
        {
            LookAround();
        }
        var nearest = seen.Count > 0 ? seen[0] : null;
        resident.Gaze.Follow(resident.IsAwake ? nearest?.Position.AsVector2() : null);
        SetReaction(nearest is null ? null : ReactionTo(nearest));
    }

    /// <summary>The reaction to an object: a part gets ready for it, or the head shakes at clothes that the character can't wear.</summary>
    private string? ReactionTo(DraggableObject thing)
    {
        if (FindRecipient(thing) is { } recipient)
        {
            return recipient == this ? PartFor(thing)!.Reaction?.Invoke(thing) : null;
        }
        return thing is Wearable && IsInFront(thing) && resident.IsAwake && !resident.Ailments.IsHelpless && !parts.HasPartFor(thing)
            ? "isRefusing"
            : null;
    }

    internal void ForgetAll()
    {
        while (seen.Count > 0)
        {
            Forget(seen[^1]);
        }
        SetReaction(null);
    }

    private void LookAround()
    {
        var fingers = resident.Stage.Fingers.Present;
        for (int i = 0; i < fingers.Count; i++)
        {
            var carried = fingers[i].Pressed?.Object.Get<DraggableObject>();
            if (carried is null || !IsNoticeable(carried))
            {
                continue;
            }
            bool isKnown = seen.Contains(carried);
            if (!isKnown && DistanceTo(carried) <= SightDistance)
            {
                seen.Add(carried);
                carried.Onlookers.Add(this);
                carried.AddDropTarget(DropRank.Body, OnDropped);
                isKnown = true;
            }
            if (isKnown && carried != seen[0] && DistanceTo(carried) < DistanceTo(seen[0]))
            {
                seen.Remove(carried);
                seen.Insert(0, carried);
            }
        }
    }

    /// <summary>Whether a finger carries the object, but not the character with it, like a rider on a toy horse.</summary>
    private bool IsNoticeable(DraggableObject thing) => thing.IsDragging && !thing.Carries(resident.Object);

    private void Forget(DraggableObject thing)
    {
        thing.RemoveDropTarget(OnDropped);
        thing.Onlookers.Remove(this);
        seen.Remove(thing);
    }

    /// <summary>The character with the best claim to the object: of a baby and the mother behind them, it is the baby.</summary>
    private static Senses? FindRecipient(DraggableObject thing)
    {
        Senses? recipient = null;
        var best = (true, true, float.PositiveInfinity);
        foreach (var onlooker in thing.Onlookers)
        {
            if (onlooker.PartFor(thing) is { } part && onlooker.ClaimTo(thing, part) is var claim && claim.CompareTo(best) < 0)
            {
                (recipient, best) = (onlooker, claim);
            }
        }
        return recipient;
    }

    /// <summary>The lowest claim wins: the nearest mouth or head, then hands behind the object, then the nearest other hands.</summary>
    private (bool IsHand, bool IsBeside, float Distance) ClaimTo(DraggableObject thing, BodyPart part) =>
        !part.HasPriority && IsInFront(thing) ? (true, false, resident.Position.Z) : (!part.HasPriority, true, part.DistanceTo(thing));

    private float DistanceTo(DraggableObject thing) => Vector2.Distance(thing.Position.AsVector2(), resident.Position.AsVector2());

    /// <summary>Called when the finger has let go of the object.</summary>
    private void OnDropped(DraggableObject thing)
    {
        bool isStyling = thing is StylingTool { IsRemoving: false, IsDoingSomething: true };
        if (!thing.IsUnclaimed || (thing.IsDoingSomething && !isStyling))
        {
            return;
        }
        var recipient = isStyling ? null : FindRecipient(thing);
        if (recipient == this)
        {
            SetReaction(null); // before the face reacts to the object
            PartFor(thing)!.Take(thing);
        }
        else if (recipient is null && thing is Item or Animal && resident.DraggableMode == DraggableMode.Normal)
        {
            if (thing is Wearable && (IsInFront(thing) || parts.HasPartNear(thing)))
            {
                resident.PutAway(thing, playAnimate: true); // directly in front of the character or behind them, it would look worn
            }
            else if (IsInFront(thing))
            {
                resident.PutDown(thing);
            }
        }
    }

    private void SetReaction(string? next) => resident.SwitchBool(ref reaction, next);

    /// <summary>The part of the body that would take the object. Clothes never fall into the hands.</summary>
    private BodyPart? PartFor(DraggableObject thing) => parts.For(thing, isFalling: thing is not Wearable && IsInFront(thing));

    private bool IsInFront(DraggableObject thing) => resident.objectCollider.Contains(thing.Position.AsVector2());
}
