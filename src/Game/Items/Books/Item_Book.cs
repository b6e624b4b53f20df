namespace Marigold.Game;

/// <summary>Lies open on the floor or on a table, and is shut when it is put away.</summary>
public class Item_Book : OpenableItem
{
    /// <summary>So wide it is in a row of books.</summary>
    public float bookThickness = 20;

    /// <summary>What is seen of it there: its back.</summary>
    public Texture2dString? shelvedImage;

    private bool isShelved;

    /// <summary>There a finger takes the book that it touches, and not its neighbour.</summary>
    protected override float LeastGrip => isShelved ? bookThickness : base.LeastGrip;

    protected override bool AnswersTap => State is ObjectState.Idle or ObjectState.Keep;

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (shelvedImage is not null && isShelved != (State == ObjectState.Custom))
        {
            isShelved = !isShelved;
            SetSpecialLook(new(Image: shelvedImage), isShelved);
        }
    }

    /// <summary>On the floor it stays open until what it has begun is over.</summary>
    protected override void CloseWhenMoved()
    {
        if (State != ObjectState.Idle || !Work.IsBusy)
        {
            base.CloseWhenMoved();
        }
    }
}
