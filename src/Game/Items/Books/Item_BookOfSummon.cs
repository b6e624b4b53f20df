namespace Marigold.Game;

/// <summary>Who is told of in it comes out when it is opened, and goes back when it is shut.</summary>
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
        summoning.OnArrive.Add(BeginVisit);
        summoning.OnLeave.Add(EndVisit);
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (State == ObjectState.Hold)
        {
            summoning.BeginSoon(this, () => Summon(playAnimate: true));
        }
        else if (!IsOpened)
        {
            summoning.Dismiss(playAnimate: true); // whoever held it has put it down
        }
    }

    protected override void OnObjectRemove() => summoning.Dismiss(playAnimate: true);

    private void Summon(bool playAnimate) => summoning.Begin(this, Work, playAnimate, () => IsOpened || State == ObjectState.Hold);

    /// <summary>It stays open, if it was.</summary>
    private void BeginVisit()
    {
        SetSpecialLook(OpenedLook, false);
        SetSpecialLook(summoning.Look with { Image = IsOpened ? openedImage : null }, true);
    }

    private void EndVisit()
    {
        SetSpecialLook(summoning.Look, false);
        if (IsOpened)
        {
            SetSpecialLook(OpenedLook, true);
        }
    }
}
