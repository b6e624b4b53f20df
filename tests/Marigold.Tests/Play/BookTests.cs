/*
 * Opens the in-game book by taps, from an announcement or directly at a catalogue target, and
 * checks which page, names, models and new marks it shows. xUnit builds a new instance of the
 * class for each test case, so the room is opened and the constructor then clears the discovery
 * flags before the test body runs. The tests change shared game data, let game time pass through
 * the player and read the result from the popup's components. Characters and dishes are laid out
 * four to a page; CurrentPage counts from zero, the page text from one.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>The book lists discovered characters, dishes and stickers, and marks the new ones.</summary>
public class BookTests
{
    private readonly Player player = EmptyRoom.Open();

    public BookTests()
    {
        // The flags live in shared catalogue records, so they are cleared for all kinds. An entry
        // that was already discovered would break the tests that expect hidden names or an unlit
        // mark.
        foreach (var record in Enum.GetValues<CatalogueKind>().SelectMany(CatalogueTarget.Records))
        {
            record.IsDiscovered = record.IsDisplayed = false;
        }
    }

    private static BookPopup Book => (BookPopup)GameManager.GetPopup(PopupType.Book)!;

    /// <summary>
    /// Returns the human tab if it is enabled and the animal tab otherwise. For a dish the result
    /// is therefore meaningless, and the dish test ignores it and reads foodInfoTab itself.
    /// </summary>
    private BookPopup_InfoTab Open(CatalogueTarget found)
    {
        Book.Open(found);
        player.Wait(0.4);
        return Book.humanInfoTab.IsEnabled ? Book.humanInfoTab : Book.animalInfoTab;
    }

    private static List<BookPopup_InfoBox> Boxes(Component tab) => tab.Object.FindAll<BookPopup_InfoBox>();

    [Fact]
    public void A_new_entry_is_marked_until_it_is_viewed()
    {
        GameManager.GetPlayScreen()!.SwitchUiMode(UiMode.Menu, playAnimate: false);
        var mark = player.Get<BookNotificationPanel>("bookNotificationPanel").notificationIcon;
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        Assert.False(mark.IsActiveSelf);

        // Animal 5 sits on page 1 (5 / 4) in box 1 (5 % 4), and sticker collection 2 is on page 2,
        // so neither is seen until the player pages forward.
        GameData.AnimalCharacters[5].IsDiscovered = true;
        GameData.StickerCollections[2].Stickers[1].IsDiscovered = true;
        GameManager.TriggerEvent(GameEvent.UpdateBookNotification);
        Assert.True(mark.IsActiveSelf);

        player.Finger.Tap("bookButton");
        player.Wait(0.4);
        Assert.Equal((false, true, true), (
            Book.humanInfoNotificationIcon.IsActiveSelf, Book.animalInfoNotificationIcon.IsActiveSelf, Book.stickerCollectionNotificationIcon.IsActiveSelf));
        player.Finger.Tap("animalInfoUiItem");
        player.Finger.Tap("animalInfoTab/nextUiItem");
        // The box keeps its icon throughout the first visit, while the tab's icon goes out as soon
        // as the page is shown. Leaving the page and coming back clears the box too.
        Assert.True(Boxes(Book.animalInfoTab)[1].newIcon.IsActiveSelf);
        Assert.False(Book.animalInfoNotificationIcon.IsActiveSelf);
        player.Finger.Tap("animalInfoTab/previousUiItem");
        player.Finger.Tap("animalInfoTab/nextUiItem");
        Assert.False(Boxes(Book.animalInfoTab)[1].newIcon.IsActiveSelf);

        player.Finger.Tap("stickerCollectionUiItem");
        player.Finger.Tap("stickerCollectionTab/nextUiItem");
        // Sticker page 1 holds nothing new, so the mark outside the book stays lit until the
        // second tap reaches page 2.
        Assert.True(mark.IsActiveSelf);
        player.Finger.Tap("stickerCollectionTab/nextUiItem");
        Assert.False(mark.IsActiveSelf);
        player.Finger.Tap("book/closeUiItem");
        Assert.False(Book.IsActivate);
    }

    [Fact]
    public void An_announcement_opens_the_page_of_the_find()
    {
        // Animal 42 is on page 10 (42 / 4) in box 2 (42 % 4). Animal 0 is discovered as well so
        // that the last check notices if the book passes through page 0 on its way and counts it
        // as viewed.
        GameData.AnimalCharacters[0].IsDiscovered = GameData.AnimalCharacters[42].IsDiscovered = true;
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        dialog.Discover(new(CatalogueKind.Animal, 42));
        dialog.Show(playAnimate: false);
        player.Wait(0.6);
        player.Finger.Tap("discoveriesDialog/viewUiItem");
        player.Wait(0.4);
        Assert.Equal((true, 10), (Book.animalInfoTab.IsEnabled, Book.animalInfoTab.CurrentPage));
        Assert.Equal(Boxes(Book.animalInfoTab)[2].displayPoint.Character!.name.ToUpperInvariant(), Boxes(Book.animalInfoTab)[2].nameText.text);
        Assert.True(GameData.AnimalCharacters[0].IsNew); // the first page hasn't been viewed
    }

    [Fact]
    public void An_announced_sticker_leads_to_its_page()
    {
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        dialog.DiscoverySticker((int)StickerCollection.MysteriousLand, 0);
        dialog.Show(playAnimate: false);
        player.Wait(0.6);
        player.Finger.Tap("discoveriesDialog/viewUiItem");
        player.Wait(0.4);
        Assert.Equal((true, (int)StickerCollection.MysteriousLand), (Book.stickerCollectionTab.IsEnabled, Book.stickerCollectionTab.CurrentPage));
    }

    [Fact]
    public void The_book_hides_undiscovered_entries()
    {
        var felix = CatalogueTarget.All(CatalogueKind.Human).First(character => character.Name == "Felix");
        felix.Record.IsDiscovered = true;
        var boxes = Boxes(Open(felix));
        // The catalogue index is used directly as a box index, which works only while Felix is on
        // the first page.
        var known = boxes[felix.Index];
        Assert.Equal(("FELIX", "PRINCE"), (known.nameText.text, known.descriptionText.text));
        Assert.All(known.favFoodPoints, point => Assert.NotNull(point.Model));
        Assert.False(known.placeholderIcon.IsActiveSelf);

        var riddle = boxes[felix.Index == 0 ? 1 : 0];
        Assert.Equal(("?????", "????????"), (riddle.nameText.text, riddle.descriptionText.text));
        Assert.True(riddle.placeholderIcon.IsActiveSelf);
        Assert.Equal((true, false), (known.rarityLevelBadge!.Object.IsActiveSelf, riddle.rarityLevelBadge!.Object.IsActiveSelf));
        Assert.All(riddle.favFoodPoints.Prepend(riddle.displayPoint), point => Assert.Null(point.Model));
    }

    [Fact]
    public void The_book_hides_a_dish_until_it_is_discovered()
    {
        var dish = CatalogueTarget.All(CatalogueKind.Food).First(dish => dish.Name == "StrawberrySmoothie");
        Open(dish);
        var box = Boxes(Book.foodInfoTab)[dish.Index % 4];
        Assert.Equal("?????", box.nameText.text);
        Assert.All(box.favFoodPoints.Prepend(box.displayPoint), point => Assert.Null(point.Model));

        // The box found before closing is read again after reopening, so this also relies on the
        // book reusing its box objects.
        player.Finger.Tap("book/closeUiItem");
        player.Wait(0.6);
        dish.Record.IsDiscovered = true;
        Open(dish);
        Assert.Equal(["Strawberry", "CowMilk"], box.favFoodPoints.Where(point => point.Model is not null).Select(point => point.Model!.Object.Name));
    }

    [Theory]
    [InlineData(0, "1 / 0", 0)]
    [InlineData(12, "3 / 3", 4)]
    [InlineData(13, "4 / 4", 1)]
    public void Paging_stops_at_the_last_page(int entries, string pages, int shown)
    {
        // Shortens the shared list in place. With 13 entries, three pages are full and one entry
        // is left for the fourth; with none, the text still counts the current page as 1, giving
        // "1 / 0".
        GameData.HumanCharacters.RemoveRange(entries, GameData.HumanCharacters.Count - entries);
        var tab = Open(new(CatalogueKind.Human, 0));
        // Ends only because the next button is disabled on the last page; if it stayed enabled,
        // the test would never finish.
        while (tab.nextUiItem.Enabled)
        {
            player.Finger.Tap("humanInfoTab/nextUiItem");
        }
        Assert.Equal((pages, false), (tab.pageText.text, tab.nextButton.IsActiveSelf));
        Assert.Equal(shown, Boxes(tab).Count(box => box.Object.IsActiveSelf));
        int last = tab.CurrentPage;
        // Index 99 is beyond the list, so the page must not change. Index 5 belongs to page 1 (5 /
        // 4), unless the list is empty.
        Book.Open(new CatalogueTarget(CatalogueKind.Human, 99));
        Assert.Equal(last, tab.CurrentPage);
        Book.Open(new CatalogueTarget(CatalogueKind.Human, 5));
        Assert.Equal(entries > 0 ? 1 : 0, tab.CurrentPage);
    }
}
