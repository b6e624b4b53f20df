namespace Marigold.Game;

// States, which are set by whatever holds the item, and activities, which block each other.
public partial class Item
{
    /// <summary>The ItemState for each ObjectState.</summary>
    private static readonly ItemState[] ItemStates =
        [.. Enum.GetNames<ObjectState>().Select(name => Enum.TryParse(name, out ItemState state) ? state : ItemState.Custom)];

    public ItemState CurrentState => ItemStates[(int)State];

    /// <summary>Whether the item is only being shown: in a shop, a book or the dock.</summary>
    public bool IsOnDisplay => State is ObjectState.Preview or ObjectState.Collect;

    public bool IsInitItem => IsInitObject;

    /// <summary>The item's current activity, such as cooking or hatching. It blocks all others until it is over.</summary>
    protected TimedAct Work { get; } = new();

    public override bool IsDoingSomething => base.IsDoingSomething || Work.IsBusy;

    /// <summary>Whether the item can be used now: it isn't busy, and no other item stands on it.</summary>
    internal bool IsUsable => !IsDoingSomething && !IsStackParent;

    /// <summary>Lets the item move by itself only while it is idle, and be used up only while it is not on display.</summary>
    public override void Enter(ObjectState next, bool playAnimate)
    {
        if (next == ObjectState.Idle)
        {
            EnableMovementCommand();
        }
        else
        {
            DisableMovementCommand();
        }
        base.Enter(next, playAnimate);
        if (IsOnDisplay)
        {
            DisableDestroyCommand();
        }
        else
        {
            EnableDestroyCommand();
        }
        if (next == ObjectState.Collect)
        {
            DropRiders(playAnimate);
        }
        OnStateChanged(playAnimate);
    }

    /// <summary>Sets up the item once. Subclasses add their own set-up.</summary>
    protected virtual void InitItem()
    {
    }

    /// <summary>Called after the item has entered a state, even if it is the same one as before.</summary>
    protected virtual void OnStateChanged(bool playAnimate)
    {
    }

    protected override void StopDoingSomething() => Work.Stop();
}
