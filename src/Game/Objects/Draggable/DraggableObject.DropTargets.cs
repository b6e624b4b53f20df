using System.Numerics;

namespace Marigold.Game;

/// <summary>The order in which a dropped object is offered to its drop targets.</summary>
internal enum DropRank
{
    /// <summary>The dock. It hides what is behind it.</summary>
    Dock,

    /// <summary>An item below the object: honey goes onto the pancake that a character holds.</summary>
    Item,

    /// <summary>A mouth, a head, a hand, and spots that are part of a character or item.</summary>
    Body,

    /// <summary>Furniture, machines, and the spots on them.</summary>
    Furniture,

    /// <summary>A spot where objects just stand. It comes last, so that a character prefers a seat.</summary>
    Ground,
}

// Decides what takes a dropped object: it is offered to all drop targets in order, and the first one that wants it gets it.
public abstract partial class DraggableObject
{
    private readonly List<(DropRank Rank, Action<DraggableObject> Ask, Detector? Detector)> dropTargets = [];

    /// <summary>Whether nothing has taken the object yet.</summary>
    internal bool IsUnclaimed => Holder is null && State != ObjectState.Collect && !IsRemoving;

    /// <summary>Where the finger let go of the object.</summary>
    internal Vector2 ReleasePoint => LastFinger?.WorldPosition ?? Position.AsVector2();

    /// <summary>Adds something that could take the object. It is asked when the object is dropped.</summary>
    /// <param name="detector">Of several with the same rank, the one whose detector is nearest to the finger comes first.</param>
    internal void AddDropTarget(DropRank rank, Action<DraggableObject> ask, Detector? detector = null) =>
        dropTargets.Add((rank, ask, detector));

    internal void RemoveDropTarget(Action<DraggableObject> ask) => dropTargets.RemoveAll(target => target.Ask == ask);

    private void OfferToDropTargets()
    {
        // Sorting copies the list, from which some targets remove themselves when they are asked.
        foreach (var (_, ask, _) in dropTargets.OrderBy(target => target.Rank).ThenBy(target => Distance(target.Detector)))
        {
            ask(this);
        }

        float Distance(Detector? detector) =>
            detector is null ? 0 : Vector2.Distance(detector.detectorCollider.Bounds.Center, ReleasePoint);
    }
}
