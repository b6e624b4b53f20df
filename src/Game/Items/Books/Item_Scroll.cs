namespace Marigold.Game;

/// <summary>A scroll that is unrolled by tapping it on the floor. It rolls up when it is moved.</summary>
public sealed class Item_Scroll : OpenableItem
{
    protected override bool OpensOnTap => State == ObjectState.Idle;

    /// <summary>An open scroll lies flat and casts no shadow.</summary>
    protected override bool CastsShadow => base.CastsShadow && !IsOpened;

    public override void SetOpened(bool opened, bool playAnimate)
    {
        base.SetOpened(opened, playAnimate);
        RefreshShadow(false);
    }
}
