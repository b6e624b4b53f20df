namespace Marigold.Game;

/// <summary>A lantern that is switched on and off by tapping, also on a hook or in a hand. Moving it doesn't switch it off.</summary>
public sealed class Item_Lantern : OpenableItem
{
    protected override bool OpensOnTap =>
        State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hang or ObjectState.Hold or ObjectState.Stack;

    protected override bool ClosesWhenMoved => false;
}
