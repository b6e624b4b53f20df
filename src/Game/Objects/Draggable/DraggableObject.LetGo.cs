using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>In this order all who have noticed a thing are asked whether they take it.</summary>
internal enum Taker
{
    /// <summary>A mouth, a head, a hand, and places that belong to somebody or something.</summary>
    Body,
    Place,

    /// <summary>Who merely stands somewhere may rather sit down.</summary>
    Ground,
}

// Who takes what a finger lets go: it is decided here, and nowhere else. All hear of it, and the first who wants it has it.
public abstract partial class DraggableObject
{
    private readonly List<(Taker Rank, Action<DraggableObject> Ask, Collider? Place)> takers = [];

    /// <summary>Nobody has it yet.</summary>
    internal bool IsToBeHad => Holder is null && !IsRemoving;

    /// <summary>Where the finger was that let go of it.</summary>
    internal Vector2 PlaceLetGo => LastFinger?.WorldPosition ?? Position.AsVector2();

    /// <param name="place">Of several places the one to which the finger points comes first.</param>
    internal void Notice(Taker rank, Action<DraggableObject> ask, Collider? place = null) => takers.Add((rank, ask, place));

    internal void Overlook(Action<DraggableObject> ask) => takers.RemoveAll(taker => taker.Ask == ask);

    /// <summary>Other things come before all others: a cup goes onto the dish that somebody holds.</summary>
    protected virtual void GoOntoThings()
    {
    }

    private void FindTaker()
    {
        if (IsCarried)
        {
            GoOntoThings(); // what is only tapped before a dish stays there
        }
        foreach (var (_, ask, _) in takers.OrderBy(taker => taker.Rank).ThenBy(taker => Distance(taker.Place)).ToArray())
        {
            ask(this);
        }

        float Distance(Collider? place) => place is null ? 0 : Vector2.Distance(place.Bounds.Center, PlaceLetGo);
    }
}
