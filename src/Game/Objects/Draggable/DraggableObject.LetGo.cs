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
    private readonly List<(Taker Rank, Action<DraggableObject> Ask)> takers = [];

    /// <summary>Nobody has it yet.</summary>
    internal bool IsToBeHad => Holder is null && !IsRemoving;

    internal void Notice(Taker rank, Action<DraggableObject> ask) => takers.Add((rank, ask));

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
        foreach (var (_, ask) in takers.OrderBy(taker => taker.Rank).ToArray())
        {
            ask(this);
        }
    }
}
