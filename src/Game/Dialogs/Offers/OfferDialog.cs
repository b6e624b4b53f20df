namespace Marigold.Game;

/// <summary>Offers a locked entry of the dock. To open the dialog, clear its event, add a handler, call Init and then Show.</summary>
public abstract class OfferDialog : ResultDialog
{
    /// <summary>Icons for the kind of the offered entry.</summary>
    public List<KindIcon> kindIcons = [];

    /// <summary>The offered entry; null once it was taken, even while the dialog is still celebrating.</summary>
    protected CatalogueTarget? Offered { get; private set; }

    /// <summary>Fills the dialog, or hides it if the entry can't be unlocked.</summary>
    public void Init(CatalogueTarget target)
    {
        if (!target.IsListed || target.Template is null || target.UnlockRecord is not { IsUnlocked: false })
        {
            Hide(playAnimate: false);
            return;
        }
        Offered = target;
        kindIcons.ForEach(icon => icon.Show(target.Kind));
        Fill(target);
    }

    /// <summary>Does nothing without an offer.</summary>
    public override void Show(bool playAnimate)
    {
        if (Offered is not null)
        {
            base.Show(playAnimate);
        }
    }

    protected abstract void Fill(CatalogueTarget target);

    protected override void ResetContent() => Offered = null;

    /// <summary>Ends the offer and returns its entry, so that it can't be taken twice.</summary>
    protected CatalogueTarget Take()
    {
        var taken = Offered!.Value;
        Offered = null;
        return taken;
    }

    /// <summary>Unlocks an entry permanently.</summary>
    protected static void Unlock(CatalogueTarget target)
    {
        target.UnlockRecord!.Unlock();
        GameManager.GetPlayScreen()?.dockPanel?.SaveBoxes(target.Kind);
        GameData.SaveSoon();
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
    }

    /// <summary>Announces a new entry, then finishes. Waits while another announcement, a popup or the home screen is open.</summary>
    protected void Announce(CatalogueTarget target)
    {
        var discoveries = GameManager.GetPlayScreen()!.discoveriesDialog!;
        if (discoveries.IsDisplaying || GameManager.IsPopupOpen || !Object.IsActive)
        {
            FinishLater(() => Announce(target), after: Discoveries.RetryDelay);
            return;
        }
        discoveries.ClearEvent();
        discoveries.OnComplete.Add(Finish);
        discoveries.Discover(target);
        discoveries.Show(playAnimate: false);
    }
}
