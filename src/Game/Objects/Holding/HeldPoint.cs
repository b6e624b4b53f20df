using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A point that holds one object: a hand, a head, the middle of a dish.</summary>
/// <param name="owner">The character or item that the point belongs to.</param>
/// <param name="point">The parent of the held object.</param>
/// <param name="state">The state of an object while it is held here.</param>
public class HeldPoint(AreaObject owner, SceneObject point, ObjectState state) : IHolder
{
    public AreaObject Owner => owner;
    public SceneObject Point => point;

    public DraggableObject? Thing { get; private set; }

    /// <summary>Position of the held object's centre, relative to the point.</summary>
    public Func<DraggableObject, Vector3> PositionOf { get; init; } = _ => Vector3.Zero;

    /// <summary>Raised when an object is taken or let go.</summary>
    public Event OnChange { get; } = new();

    /// <summary>Raised when the held object has reached its place. The flag says whether it was animated.</summary>
    public Event<DraggableObject, bool> OnSettled { get; } = new();

    public bool WouldTakeBack(DraggableObject thing) => Thing is null && owner.Object.IsActive;

    /// <summary>Takes an object, and puts down the one that it replaces.</summary>
    public void Take(DraggableObject thing, bool playAnimate)
    {
        if (thing.Carries(owner.Object))
        {
            return;
        }
        MakeRoomFor(thing, playAnimate);
        Thing = thing;
        thing.AttachTo(this, state, playAnimate);
        OnHold();
        Thing?.Settle(PlaceOf(thing), playAnimate, OnSettle);
    }

    /// <summary>Puts the held object down to the side, where it doesn't hide what has replaced it.</summary>
    public void Drop(bool playAnimate)
    {
        if (Thing is { } thing)
        {
            LetGo(thing, playAnimate);
            owner.PutAway(thing, playAnimate);
        }
    }

    public virtual void OnTouched(DraggableObject held) => held.MoveToArea();

    public void PutBack(DraggableObject held) => held.Settle(PlaceOf(held), playAnimate: true, OnSettle);

    public void LetGo(DraggableObject held, bool playAnimate)
    {
        if (Thing == held)
        {
            Thing = null;
            held.Detach(playAnimate);
            OnHold();
        }
    }

    protected virtual void MakeRoomFor(DraggableObject thing, bool playAnimate) => Drop(playAnimate);

    protected virtual void OnHold() => OnChange.Raise();

    protected virtual void OnSettle(DraggableObject held, bool playAnimate) => OnSettled.Raise(held, playAnimate);

    private HeldPlace PlaceOf(DraggableObject thing) => new(point, PositionOf(thing), FacesLikeParent: true);
}
