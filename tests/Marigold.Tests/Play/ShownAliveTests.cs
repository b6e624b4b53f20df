/*
 * Drives the play screen through a simulated player to check three parts of its dialogs: the point
 * that shows a living model, the announcement of a find, and the paging of a book. The first two
 * use the real screen and real templates. Paging is tested on a small subclass of BookPage, built
 * by hand, which records the entry given to each box. xUnit creates the class anew for each case,
 * so no room is shared.
 */
using System.Numerics;
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Who is shown alive in dialogs, and the pages of the book on which they stand.</summary>
public class ShownAliveTests
{
    private readonly Player player = EmptyRoom.Open();

    private SceneObject Screen => GameManager.GetPlayScreen()!.Object;

    [Theory]
    [InlineData("Marigold")]
    [InlineData("OrangeTabbyCat")]
    [InlineData("Apple")]
    public void They_stand_on_their_point_fit_the_frame_and_are_out_of_reach(string name)
    {
        var point = player.Stage.Create("point", Screen).Add<DisplayPoint>();
        point.LocalPosition = new(-200, -100, -500);
        point.room = new(90, 90);
        point.Show(GameTemplates.All.Find("Rosa"));
        // Rosa was shown just before, so the single child found below proves that a second Show
        // replaces the first model.
        point.Show(GameTemplates.All.Find(name));
        player.Wait(1);
        var shown = Assert.Single(point.Object.Children).Get<LivelyObject>()!;
        float scale = point.Object.LocalScale.Y;
        // Position minus the scaled bottom extent gives the feet, which must be at the point's own
        // height of -100.
        Assert.Equal(-100, Screen.ToLocalPoint(shown.Position).Y - shown.GetBottomExtents(false) * scale, 0.5f);
        Assert.InRange((shown.GetTopExtents(false) + shown.GetBottomExtents(false)) * scale, 1, 90.5f);
        player.Finger.Drag((-200, -70), (100, 100));
        Assert.Equal(Vector3.Zero, shown.LocalPosition);
        point.Clear();
        Assert.Empty(point.Object.Children);
    }

    [Fact]
    public void A_find_is_announced_for_a_while_and_one_that_does_not_exist_ends_at_once()
    {
        var dialog = GameManager.GetPlayScreen()!.discoveriesDialog!;
        int ended = 0;
        dialog.OnComplete.Add(() => ended++);
        dialog.DiscoveryHuman(9999);
        dialog.Show(playAnimate: false);
        Assert.Equal((1, false), (ended, dialog.IsDisplaying));

        // The handler is added again, yet the count rises only from 1 to 2. If the handler from
        // the first Show were still attached, it would reach 3.
        dialog.OnComplete.Add(() => ended++);
        dialog.DiscoveryHuman(0);
        dialog.Show(playAnimate: false);
        player.Wait(3);
        // The second find starts the time anew: six seconds after the first Show nothing has
        // ended, but 5.4 seconds after the second it has.
        dialog.DiscoveryAnimal(0);
        dialog.Show(playAnimate: false);
        player.Wait(3);
        Assert.Equal((1, true), (ended, dialog.IsDisplaying));
        Assert.EndsWith($"{((Animal)dialog.displayPoint.Model!).data.name}.", dialog.discoveryText.text);
        player.Wait(2.4);
        Assert.Equal((2, false), (ended, dialog.IsDisplaying));
        Assert.Null(dialog.displayPoint.Model);
    }

    /// <summary>
    /// A page has four boxes, so 13 entries need four pages. The last one also passes 13, 14 and 15
    /// to its boxes, though the last valid entry is 12.
    /// </summary>
    [Theory]
    [InlineData(0, "1 / 0", "")]
    [InlineData(12, "3 / 3", "8 9 10 11")]
    [InlineData(13, "4 / 4", "12 13 14 15")]
    public void One_leafs_to_the_last_page_and_no_farther(int entries, string pages, string shown)
    {
        var page = Page.Make(player.Stage, Screen, entries);
        for (int i = 0; i < 6 && page.nextUiItem.Enabled; i++)
        {
            page.SwitchPage(page.Current + 1);
        }
        Assert.Equal(pages, page.pageText.text);
        Assert.False(page.nextButton.IsActiveSelf);
        if (shown.Length > 0)
        {
            Assert.Equal(shown, string.Join(' ', page.Shown));
        }
        // Entry 5 is on page 5 / 4 = 1, counted from 0. Entry 99 doesn't exist and leaves the page
        // as it is.
        page.DisplayData(5);
        Assert.Equal(entries > 0 ? 1 : 0, page.Current);
        page.DisplayData(99);
        Assert.Equal(entries > 0 ? 1 : 0, page.Current);
    }

    private sealed class Box : Component;

    private sealed class Page : BookPage<Box>
    {
        private int entries;

        public int[] Shown { get; } = new int[4];

        public int Current => int.Parse(pageText.text.Split(' ')[0]) - 1;

        protected override int EntryCount => entries;

        public static Page Make(Stage stage, SceneObject parent, int entries)
        {
            var home = stage.Create("page", parent);
            // The object stays inactive until the buttons, text and boxes are all assigned.
            home.SetActive(false);
            var page = new Page
            {
                entries = entries,
                nextUiItem = home.Add<TouchItem>(),
                nextButton = stage.Create("next", home),
                previousUiItem = stage.Create("previous", home).Add<TouchItem>(),
                previousButton = stage.Create("previousLook", home),
                pageText = stage.Create("text", home).Add<Text>(),
                infoBoxes = [.. Enumerable.Range(0, 4).Select(_ => stage.Create("box", home).Add<Box>())],
            };
            home.Add(page);
            home.SetActive(true);
            return page;
        }

        public new void DisplayData(int index) => base.DisplayData(index);

        protected override void DisplayInfoBox(Box box, int entry) => Shown[infoBoxes.IndexOf(box)] = entry;
    }
}
