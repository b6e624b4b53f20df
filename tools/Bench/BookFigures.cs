/*
 * Times the opening of the book and the turning of pages in three of its tabs, through a player in
 * the garden with StartProgress.Everybody. Frame runs an action and then advances and draws, so a
 * figure includes the work that the action leaves to the next frame.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Bench;

/// <summary>Frame times of the book when everything is discovered.</summary>
internal static class BookFigures
{
    private static readonly DrawList list = new();

    public static void Report()
    {
        var player = new Player(GameStage.Open(progress: StartProgress.Everybody));
        player.Start("Garden");
        player.Wait(1);
        var book = (BookPopup)GameManager.GetPopup(PopupType.Book)!;
        // Timed once, without a warm-up, because this is about the first opening.
        Figure.Print("book: frame in which it opens", Figure.Elapsed(() => Frame(() => book.SetActivate(true))), 33, "ms");
        foreach (var (tab, page) in new[] { (BookPopup.BookTab.HumanInfo, book.humanInfoTab), (BookPopup.BookTab.AnimalInfo, book.animalInfoTab), (BookPopup.BookTab.FoodInfo, book.foodInfoTab) })
        {
            book.SwitchTab(tab);
            int next = 0;
            // Each call asks for a higher page, beginning with 1, so no measured frame repeats the
            // one before.
            Figure.Print($"book: frame in which a page of {page.kind} turns", Figure.MedianTime(() => Frame(() => page.SwitchPage(++next)), 10), 16, "ms");
        }

        void Frame(Action before)
        {
            before();
            player.Stage.Advance();
            player.Stage.Drawing.Draw(list);
        }
    }
}
