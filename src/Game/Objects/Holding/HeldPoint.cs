using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One thing at one point of somebody or something: in a hand, on a head, on a dish.</summary>
/// <param name="owner">Who holds it.</param>
/// <param name="point">On what it hangs there.</param>
/// <param name="state">The state of what is held there.</param>
public class HeldPoint(AreaObject owner, SceneObject point, ObjectState state) : IHolder
{
    public AreaObject Owner => owner;
    public SceneObject Point => point;

    public DraggableObject? Thing { get; private set; }

    /// <summary>Where a thing has its middle, seen from the point.</summary>
    public Func<DraggableObject, Vector3> PlaceOf { get; init; } = _ => Vector3.Zero;

    /// <summary>Whether what was only tapped stays; else it comes off.</summary>
    public Func<DraggableObject, bool> Keeps { get; init; } = _ => true;

    /// <summary>It holds something now, or nothing any more.</summary>
    public Event OnChange { get; } = new();

    /// <summary>What it holds stands in its place; the flag tells whether that is to be seen.</summary>
    public Event<DraggableObject, bool> OnSettled { get; } = new();

    /// <summary>Takes it, and drops what it held.</summary>
    public void Take(DraggableObject thing, bool playAnimate)
    {
        if (thing.Carries(owner.Object))
        {
            return;
        }
        MakeRoomFor(thing, playAnimate);
        Thing = thing;
        thing.ComeTo(this, state, playAnimate);
        OnHold();
        Thing?.Settle(Place(thing), playAnimate, OnSettle);
    }

    /// <summary>Puts it down where its owner stands.</summary>
    public void Drop(bool playAnimate)
    {
        if (Thing is { } thing)
        {
            LetGo(thing, playAnimate);
            owner.PutDown(thing, playAnimate);
        }
    }

    public virtual void Focus(DraggableObject held) => held.ComeOut();

    public void PutBack(DraggableObject held)
    {
        if (Keeps(held))
        {
            held.Settle(Place(held), playAnimate: true, OnSettle);
        }
        else
        {
            Drop(playAnimate: true);
        }
    }

    public void LetGo(DraggableObject held, bool playAnimate)
    {
        if (Thing == held)
        {
            Thing = null;
            held.ComeLoose(playAnimate);
            OnHold();
        }
    }

    protected virtual void MakeRoomFor(DraggableObject thing, bool playAnimate)
    {
        if (Thing is { } former)
        {
            LetGo(former, playAnimate);
            owner.PutAway(former, playAnimate);
        }
    }

    protected virtual void OnHold() => OnChange.Raise();

    protected virtual void OnSettle(DraggableObject held, bool playAnimate) => OnSettled.Raise(held, playAnimate);

    private HeldPlace Place(DraggableObject thing) => new(point, PlaceOf(thing), TurnsGuest: true);
}
