namespace Marigold.Game;

/// <summary>
/// Shows somebody or something from the dock that isn't the player's yet, and how to win it. The box that opens it clears the event,
/// joins it, fills the dialog and shows it.
/// </summary>
public abstract class OfferDialog : ResultDialog
{
    /// <summary>Tell by pictures who or what is offered.</summary>
    public List<KindSign> kindSigns = [];

    /// <summary>What can be won here. Once it is won there is nothing to win any more, however long the dialog celebrates.</summary>
    protected CatalogueTarget? Offered { get; private set; }

    /// <summary>Fills the dialog; what can't be won leaves it empty.</summary>
    public void Init(CatalogueTarget target)
    {
        if (!target.IsListed || target.Template is null || target.Unlock is not { IsUnlocked: false })
        {
            Hide(playAnimate: false);
            return;
        }
        Offered = target;
        kindSigns.ForEach(sign => sign.Show(target.Kind));
        Fill(target);
    }

    /// <summary>Without an offer there is nothing to show.</summary>
    public override void Show(bool playAnimate)
    {
        if (Offered is not null)
        {
            base.Show(playAnimate);
        }
    }

    protected abstract void Fill(CatalogueTarget target);

    protected override void ResetContent() => Offered = null;

    /// <summary>Takes it out of the offer, so that nobody takes it twice.</summary>
    protected CatalogueTarget Take()
    {
        var taken = Offered!.Value;
        Offered = null;
        return taken;
    }

    /// <summary>From now on it is the player's for good.</summary>
    protected static void Win(CatalogueTarget target)
    {
        target.Unlock!.Win();
        GameManager.GetPlayScreen()?.dockPanel?.Memo(target.Kind);
        GameData.SaveSoon();
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
    }

    /// <summary>Everybody looks at who is new, unless the player has gone home meanwhile. Then the dialog ends.</summary>
    protected void Announce(CatalogueTarget target)
    {
        if (!Object.IsActive || GameManager.GetPlayScreen()?.discoveriesDialog is not { } discoveries)
        {
            Finish();
            return;
        }
        Hide(playAnimate: true);
        discoveries.ClearEvent();
        discoveries.OnComplete.Add(Finish);
        discoveries.Discover(target);
        discoveries.Show(playAnimate: false);
    }
}
