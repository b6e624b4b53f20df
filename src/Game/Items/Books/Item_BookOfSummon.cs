namespace Marigold.Game;

/// <summary>A book that summons a guest when it is opened, and dismisses them when it is closed.</summary>
public sealed class Item_BookOfSummon : Item_Book
{
    public ItemSummoning summoning = new();

    public override void SetOpened(bool opened, bool playAnimate)
    {
        if (!opened && !IsStackParent)
        {
            summoning.Dismiss(playAnimate);
        }
        base.SetOpened(opened, playAnimate);
        if (opened && IsOpened)
        {
            Summon(playAnimate);
        }
    }

    protected override void InitItem()
    {
        base.InitItem();
        SetSpecialLook(summoning.Look, false);
        summoning.OnArrive.Add(OnArrive);
        summoning.OnLeave.Add(OnLeave);
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (State == ObjectState.Hold)
        {
            summoning.BeginIfStillHeld(this, () => Summon(playAnimate: true));
        }
        else if (!IsOpened)
        {
            summoning.Dismiss(playAnimate: true); // neither open nor held any more
        }
    }

    protected override void OnObjectRemove() => summoning.Dismiss(playAnimate: true);

    private void Summon(bool playAnimate) => summoning.Begin(this, Work, playAnimate, () => IsOpened || Holder?.Owner is Human);

    /// <summary>Shows the look for a present guest. An open book keeps its open picture.</summary>
    private void OnArrive()
    {
        SetSpecialLook(OpenedLook, false);
        SetSpecialLook(summoning.Look with { Image = IsOpened ? openedImage : null }, true);
    }

    private void OnLeave()
    {
        SetSpecialLook(summoning.Look, false);
        if (IsOpened)
        {
            SetSpecialLook(OpenedLook, true);
        }
    }
}
