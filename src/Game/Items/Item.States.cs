namespace Marigold.Game;

// The states. Whoever takes a thing says in which one it is; entering one applies everything again, whatever it was before.
public partial class Item
{
    /// <summary>By the numbers that all objects share.</summary>
    private static readonly ItemState[] ItemStates =
        [.. Enum.GetNames<ObjectState>().Select(name => Enum.TryParse(name, out ItemState state) ? state : ItemState.Custom)];

    public ItemState CurrentState => ItemStates[(int)State];

    /// <summary>In a shop, a book or the dock: there it only shows itself.</summary>
    public bool IsOnDisplay => State is ObjectState.Preview or ObjectState.Collect;

    public bool IsInitItem => IsInitObject;

    /// <summary>What takes it some time: cooking, hatching, conjuring. Until that is over nothing else can be done with it.</summary>
    protected TimedAct Work { get; } = new();

    public override bool IsDoingSomething => base.IsDoingSomething || Work.IsBusy;

    /// <summary>Only what is loose moves by itself, and what is on display isn't used up.</summary>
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

    /// <summary>The one-time set-up of its kind.</summary>
    protected virtual void InitItem()
    {
    }

    /// <summary>It has entered a state, be it the same one again.</summary>
    protected virtual void OnStateChanged(bool playAnimate)
    {
    }

    protected override void StopDoingSomething() => Work.Stop();
}
