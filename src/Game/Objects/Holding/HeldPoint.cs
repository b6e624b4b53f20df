using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One thing at one point of somebody or something: in a hand, on a head, on a dish.</summary>
/// <param name="owner">Who holds it.</param>
/// <param name="point">On what it hangs there.</param>
/// <param name="state">The state of what is held there.</param>
public sealed class HeldPoint(LivelyObject owner, SceneObject point, ObjectState state) : IHolder
{
    public LivelyObject Owner => owner;
    AreaObject IHolder.Owner => owner;

    public LivelyObject? Thing { get; private set; }

    /// <summary>Where a thing has its middle, seen from the point.</summary>
    public Func<LivelyObject, Vector3> PlaceOf { get; init; } = _ => Vector3.Zero;

    /// <summary>It holds something now, or nothing any more.</summary>
    public Event OnChange { get; } = new();

    /// <summary>What it holds stands in its place; the flag tells whether that is to be seen.</summary>
    public Event<LivelyObject, bool> OnSettled { get; } = new();

    /// <summary>Takes it, and drops what it held.</summary>
    public void Take(LivelyObject thing, bool playAnimate)
    {
        if (owner.Object.IsBelow(thing.Object))
        {
            return; // nobody holds who carries him
        }
        Drop(playAnimate);
        Thing = thing;
        thing.ComeTo(this, state, playAnimate);
        OnChange.Raise();
        Organize(playAnimate);
    }

    /// <summary>Lets it fall at the feet of whoever carries all of this.</summary>
    public void Drop(bool playAnimate)
    {
        if (Thing is { } thing)
        {
            LetGo(thing, playAnimate);
            thing.Drop(owner.GetDragObjectParent().GetBasePosition().Y - thing.GetSize().Z, playAnimate);
        }
    }

    public void Focus(LivelyObject held) => held.ComeOut();

    public void PutBack(LivelyObject held) => Organize(playAnimate: true);

    public void LetGo(LivelyObject held, bool playAnimate)
    {
        if (Thing == held)
        {
            Thing = null;
            held.ComeLoose(playAnimate);
            OnChange.Raise();
        }
    }

    private void Organize(bool playAnimate) => Thing?.Settle(new(point, PlaceOf(Thing), TurnsGuest: true), playAnimate, OnSettled.Raise);
}
