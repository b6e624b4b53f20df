using System.Numerics;

namespace Marigold.Game;

/// <summary>
/// Somebody's eyes follow what fingers carry past. Which part of the body takes it is decided in one place, again and again while it is
/// near: the part gets ready, and when the finger lets go, it takes it. Of several who would have it, one does. Sleepers see nothing, but
/// they feel a nightcap.
/// </summary>
public sealed class Senses(Resident who)
{
    /// <summary>So far somebody sees what is carried about.</summary>
    private const float Sight = 420;

    private readonly BodyParts parts = new();

    /// <summary>All that fingers carry about where it is seen, the nearest first.</summary>
    private readonly List<DraggableObject> seen = [];

    /// <summary>What the body shows about it.</summary>
    private string? sign;

    internal void Add(BodyPart part) => parts.Add(part);

    internal void Update()
    {
        bool feels = who.IsAwake || who.State == ObjectState.Sleep;
        for (int i = seen.Count - 1; i >= 0; i--)
        {
            if (!feels || seen[i] is not { IsTouching: true, IsCarried: true } || DistanceTo(seen[i]) > Sight)
            {
                Forget(seen[i]);
            }
        }
        if (feels)
        {
            LookAround();
        }
        var nearest = seen.Count > 0 ? seen[0] : null;
        who.Gaze.Follow(who.IsAwake ? nearest?.Position.AsVector2() : null);
        Show(nearest is null ? null : SignFor(nearest));
    }

    /// <summary>A part gets ready for the thing. What can't be worn, such as a dress before a cat, gets a shake of the head.</summary>
    private string? SignFor(DraggableObject thing)
    {
        if (TakerOf(thing) is { } taker)
        {
            return taker == this ? PartFor(thing)!.Sign?.Invoke(thing) : null;
        }
        return thing is Wearable && IsBefore(thing) && who.IsAwake && !who.Ailments.IsHelpless && !parts.Suit(thing) ? "isRefusing" : null;
    }

    internal void LetGo()
    {
        while (seen.Count > 0)
        {
            Forget(seen[^1]);
        }
        Show(null);
    }

    private void LookAround()
    {
        var fingers = who.Stage.Fingers.Present;
        for (int i = 0; i < fingers.Count; i++)
        {
            if (fingers[i].Pressed?.Object.Get<DraggableObject>() is not { IsTouching: true, IsCarried: true } carried || carried == who)
            {
                continue;
            }
            bool isKnown = seen.Contains(carried);
            if (!isKnown && DistanceTo(carried) <= Sight)
            {
                seen.Add(carried);
                carried.Onlookers.Add(this);
                carried.Notice(Taker.Body, Decide);
                isKnown = true;
            }
            if (isKnown && carried != seen[0] && DistanceTo(carried) < DistanceTo(seen[0]))
            {
                seen.Remove(carried);
                seen.Insert(0, carried);
            }
        }
    }

    private void Forget(DraggableObject thing)
    {
        thing.Overlook(Decide);
        thing.Onlookers.Remove(this);
        seen.Remove(thing);
    }

    /// <summary>Whoever of all that see it has the best claim to it: a baby who stands before her mother gets what is held before the baby.</summary>
    private static Senses? TakerOf(DraggableObject thing)
    {
        Senses? taker = null;
        var best = (false, false, 0f);
        foreach (var onlooker in thing.Onlookers)
        {
            if (onlooker.PartFor(thing) is { } part && onlooker.ClaimTo(thing, part) is var claim && (taker is null || claim.CompareTo(best) < 0))
            {
                (taker, best) = (onlooker, claim);
            }
        }
        return taker;
    }

    /// <summary>The least is the best: first the nearest mouth or head, then the hands of whoever is seen behind it, then the nearest ones.</summary>
    private (bool IsHand, bool IsBeside, float Distance) ClaimTo(DraggableObject thing, BodyPart part) =>
        !part.IsMadeForIt && IsBefore(thing) ? (true, false, who.Position.Z) : (!part.IsMadeForIt, true, part.DistanceTo(thing));

    private float DistanceTo(DraggableObject thing) => Vector2.Distance(thing.Position.AsVector2(), who.Position.AsVector2());

    /// <summary>The finger has let go of it.</summary>
    private void Decide(DraggableObject thing)
    {
        bool isStyling = thing is StylingTool { IsRemoving: false, IsDoingSomething: true };
        if (!thing.IsToBeHad || (thing.IsDoingSomething && !isStyling))
        {
            return;
        }
        var taker = isStyling ? null : TakerOf(thing);
        if (taker == this)
        {
            Show(null); // before the face says what it thinks of it
            PartFor(thing)!.Take(thing);
        }
        else if (taker is null && thing is Item && who.DraggableMode == DraggableMode.Normal && IsBefore(thing))
        {
            if (thing is Wearable)
            {
                who.PutAway(thing, playAnimate: true); // before her it would look worn
            }
            else
            {
                who.PutDown(thing);
            }
        }
    }

    private void Show(string? next) => who.SwitchBool(ref sign, next);

    /// <summary>A dress that is no good to her doesn't fall into her hands: she shakes her head.</summary>
    private BodyPart? PartFor(DraggableObject thing) => parts.For(thing, falls: thing is not Wearable && IsBefore(thing));

    private bool IsBefore(DraggableObject thing) => who.objectCollider.Contains(thing.Position.AsVector2());
}
