namespace Marigold.Game;

/// <summary>Is lit and put out by a tap, also on a hook or in somebody's hand, and stays as it is when it is carried about.</summary>
public sealed class Item_Lantern : OpenableItem
{
    protected override bool AnswersTap => State is ObjectState.Idle or ObjectState.Keep or ObjectState.Hang or ObjectState.Hold or ObjectState.Stack;

    protected override bool ClosesWhenMoved => false;
}
