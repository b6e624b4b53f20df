namespace Marigold.Game;

/// <summary>Is unrolled on the floor, and rolls up again when somebody takes it.</summary>
public sealed class Item_Scroll : OpenableItem
{
    protected override bool AnswersTap => State == ObjectState.Idle;

    /// <summary>Unrolled it lies flat.</summary>
    protected override bool IsIdle => base.IsIdle && !IsOpened;

    public override void SetOpened(bool opened, bool playAnimate)
    {
        base.SetOpened(opened, playAnimate);
        RefreshShadow(false);
    }
}
