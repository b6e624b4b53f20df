namespace Marigold.Game;

/// <summary>The book of all discoveries, with a tab for each catalogue. The tabs and the book's button mark new entries.</summary>
public sealed partial class BookPopup : Popup
{
    public enum BookTab
    {
        /// <summary>No tab is open.</summary>
        Idle,
        HumanInfo,
        AnimalInfo,
        SpiritInfo,
        ItemInfo,
        FoodInfo,
        StickerCollection,
        GameGuide,
    }

    public BookTab starterTab;

    private BookTab currentTab;

    /// <summary>Whether the book has discoveries that it hasn't shown yet.</summary>
    public static bool HasNotification => Enum.GetValues<BookTab>().Any(HasNewEntries);

    /// <summary>Opens a tab. It stays open when the book is closed.</summary>
    public void SwitchTab(BookTab tab)
    {
        currentTab = tab;
        foreach (var (kind, _, button, page, _) in Tabs)
        {
            button.SetActive(kind == tab);
            page.SetActive(kind == tab);
        }
    }

    /// <summary>Opens the book at an entry.</summary>
    public void Open(CatalogueTarget found)
    {
        var (tab, page) = found.Kind switch
        {
            CatalogueKind.Human => (BookTab.HumanInfo, humanInfoTab),
            CatalogueKind.Animal => (BookTab.AnimalInfo, animalInfoTab),
            CatalogueKind.Spirit => (BookTab.SpiritInfo, spiritInfoTab),
            CatalogueKind.Item => (BookTab.ItemInfo, itemInfoTab),
            _ => (BookTab.FoodInfo, foodInfoTab),
        };
        page.Display(found.Index);
        Open(tab);
    }

    /// <summary>Opens the book at a page of stickers.</summary>
    public void Open(StickerCollection stickers)
    {
        stickerCollectionTab.SwitchPage((int)stickers);
        Open(BookTab.StickerCollection);
    }

    protected override void OnObjectAwake()
    {
        if (currentTab == BookTab.Idle)
        {
            SwitchTab(starterTab);
        }
        foreach (var tab in Tabs)
        {
            WhileEnabled(tab.UiItem.Clicked, () => SwitchTab(tab.Kind));
        }
        WhileListening(GameEvent.UpdateBookNotification, RefreshNotifications);
    }

    protected override void OnObjectEnable() => RefreshNotifications();

    /// <summary>Opens the book at a tab. Callers turn its pages first, so that only the right page is filled.</summary>
    private void Open(BookTab tab)
    {
        SwitchTab(tab);
        SetActivate(true);
    }

    private void RefreshNotifications() => Array.ForEach(Tabs, static tab => tab.NotificationIcon?.SetActive(HasNewEntries(tab.Kind)));

    private static bool HasNewEntries(BookTab tab) => tab switch
    {
        BookTab.Idle or BookTab.GameGuide => false,
        BookTab.StickerCollection => GameData.StickerCollections.Exists(static page => page.Stickers.Exists(static sticker => sticker.IsNew)),
        _ => CatalogueTarget.Records((CatalogueKind)(tab - BookTab.HumanInfo)).Any(static record => record.IsNew),
    };
}
