/*
 * Puts books into an empty room, taps them open and checks what comes out and how often. Money is
 * read from the player's balance, items are looked up by name among the room's draggable objects,
 * and stickers in their record. The waits after a tap matter, because a book pays or releases its
 * item some time after it starts to open.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Books that contain money, an item or a sticker.</summary>
public class SecretBookTests
{
    private readonly Player player = EmptyRoom.Open();

    /// <summary>
    /// Null until an apple has left the book and lies in the room. The search goes by name, so
    /// renaming an apple hides it from here.
    /// </summary>
    private static SceneObject? Apple => World.CurrentArea!.DraggableObjectParent.Find("Apple");

    private static int Stars => GameData.Player.Money[(int)Currency.Star];

    /// <summary>The game may be closed before all amounts have been shown.</summary>
    [Fact]
    public void A_book_pays_in_full_at_once_but_only_once_a_day()
    {
        var book = player.Put<Item_BookOfSecret>("BookReward_Star_01", 1100, -250);
        // Fixes the reward, so that the total is known: 15 stars, three times 5.
        book.reward.value = (5, 5);
        int before = Stars;
        Tap("BookReward_Star_01", 2.25);
        Assert.Equal(before + 15, Stars);
        book.Remove();

        // A second book of the same kind, under another name, shows that the daily limit belongs
        // to the reward and not to the single object.
        player.Put<Item>("BookReward_Star_01", 1300, -250).Object.Name = "again";
        Tap("again", 4);
        Assert.Equal(before + 15, Stars);
    }

    [Fact]
    public void A_reward_counts_as_used_when_its_first_amount_is_paid()
    {
        var book = player.Put<Item_BookOfSecret>("BookReward_Star_01", 1100, -250);
        int before = Stars;
        Tap("BookReward_Star_01", 2.25);
        Assert.True(Stars > before);
        // The reward's time has been set anew by the first payment, so closing the game now cannot
        // make the reward available again.
        Assert.False(GameData.IsTimeReached(book.reward.timeKey));
    }

    [Fact]
    public void Reopening_a_book_while_it_pays_gives_no_more_money()
    {
        var book = player.Put<Item_BookOfSecret>("BookReward_Star_01", 1100, -250);
        book.reward.value = (5, 5);
        int before = Stars;
        Tap("BookReward_Star_01", 2.25);
        // Closing and reopening falls between the payments; the total must stay 15, neither
        // starting over nor losing the rest.
        book.SetOpened(false, playAnimate: true);
        book.SetOpened(true, playAnimate: true);
        player.Wait(4);
        Assert.Equal(before + 15, Stars);
    }

    /// <summary>Otherwise the animal would be gone the next time, and for sale in the dock.</summary>
    [Fact]
    public void Animals_from_books_are_free()
    {
        var books = GameTemplates.All.Names.Where(static name => name.StartsWith("Book/BookAnimal_")).Select(GameTemplates.All.Find<Item_BookOfSecret>);
        Assert.All(books, book => Assert.Equal(UnlockMethod.None, AnimalConfig.Prefab.GetPrefab(book!.animalData)!.Find<Animal>()!.Target!.Value.Entry!.UnlockMethod));
    }

    [Fact]
    public void A_book_closed_too_early_gives_its_item_when_reopened()
    {
        var book = player.Put<Item_Book>("BookItem_Apple", 1100, -250);
        // After 1.1 seconds the book is still opening and the apple not yet out, so closing it now
        // must not use the apple up.
        Tap("BookItem_Apple", 1.1);
        book.SetOpened(false, playAnimate: true);
        player.Wait(3);
        Assert.Null(Apple);
        Tap("BookItem_Apple", 3);
        var apple = Apple!.Get<Item>()!;
        // The apple has grown to its full height and rests on the ground rather than hanging in
        // the air above the book.
        Assert.Equal((1f, true), (apple.Object.LocalScale.Y, apple.GetBasePosition().Y < -240));
        Tap("BookItem_Apple", 2.1);
        Assert.False(book.IsOpened);
        // Takes the first apple out of the search, so that Apple stays null unless the book
        // releases another.
        apple.Object.Name = "first";
        Tap("BookItem_Apple", 3);
        Assert.Null(Apple);
    }

    [Fact]
    public void A_second_tap_does_not_close_a_book_before_its_item_is_out()
    {
        player.Put<Item>("BookItem_Apple", 1100, -250);
        // The second tap comes before the apple is out. Were it to close the book, the apple would
        // be held back and the search would find nothing.
        Tap("BookItem_Apple", 1.5);
        Tap("BookItem_Apple", 3);
        Assert.NotNull(Apple);
    }

    [Fact]
    public void A_sticker_goes_into_the_album()
    {
        var book = player.Put<Item_BookOfSecret>("BookSticker_Unicorn_Marble", 1100, -250);
        Tap("BookSticker_Unicorn_Marble", 3);
        Assert.True(book.stickerData.Record.IsDiscovered);
    }

    private void Tap(string book, double wait)
    {
        player.Finger.Tap(book);
        player.Wait(wait);
    }
}
