namespace Marigold.Game;

// The states. Whoever takes a thing says in which one it is; entering one applies everything again, whatever it was before.
public partial class Item
{
    /// <summary>By the numbers that all objects share.</summary>
    private static readonly ItemState[] ItemStates =
        [.. Enum.GetNames<ObjectState>().Select(name => Enum.TryParse(name, out ItemState state) ? state : ItemState.Custom)];

    public ItemState CurrentState => ItemStates[(int)State];

    public bool IsInitItem { get; private set; }

    public override void Init()
    {
        base.Init();
        InitOnce();
    }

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
        if (next is ObjectState.Preview or ObjectState.Collect)
        {
            DisableDestroyCommand();
        }
        else
        {
            EnableDestroyCommand();
        }
        base.Enter(next, playAnimate);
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

    protected override void OnObjectAwake() => InitOnce();

    private void InitOnce()
    {
        if (IsInitItem)
        {
            return;
        }
        IsInitItem = true;
        Object.Tag = "Item";
        InitItem();
        Enter(ObjectState.Idle, false);
    }
}
