namespace Marigold.Game;

/// <summary>Lies open on the floor or on a table, and is shut when it is put away.</summary>
public class Item_Book : OpenableItem
{
    /// <summary>So wide it is in a row of books.</summary>
    public float bookThickness = 20;

    protected override bool AnswersTap => State is ObjectState.Idle or ObjectState.Keep;

    /// <summary>On the floor it stays open until what it has begun is over.</summary>
    protected override void CloseWhenMoved()
    {
        if (State != ObjectState.Idle || !Work.IsBusy)
        {
            base.CloseWhenMoved();
        }
    }
}
