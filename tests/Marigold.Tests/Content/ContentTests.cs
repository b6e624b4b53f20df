/*
 * Checks the game's real content, first by reading and checking all templates and then by visiting
 * each area with a simulated player. Both tests gather their findings and fail once with the whole
 * list.
 */
using Marigold.Driver;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class ContentTests(Notes notes) : IClassFixture<Notes>
{
    [Fact]
    public void All_content_is_valid()
    {
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        var templates = GameTemplates.Open(reader);

        templates.CheckAll();

        notes.ReportMissingPictures(templates.Undrawn);
        // The problems gathered by the reader serve as the failure message.
        Assert.True(reader.Problems.ToString() == "", reader.Problems.ToString());
    }

    [Fact]
    public void All_touchable_furniture_reacts_to_touch()
    {
        var player = new Player(GameStage.Open());
        var silent = new List<string>();
        foreach (var area in Enum.GetValues<AreaId>())
        {
            player.Start($"{area}");
            player.Wait(0.2);
            // FindAll also returns inactive pieces, hence the filter. The pattern doesn't match a
            // null uiItem, so only furniture that can be touched but has no handler and presses
            // nothing else is listed.
            silent.AddRange(
                from piece in World.CurrentArea!.Object.FindAll<Furniture>()
                where piece.Object.IsActive && piece.uiItem is
                {
                    alsoPress: null, Pressed.HasHandlers: false, Released.HasHandlers: false, Clicked.HasHandlers: false
                }
                select $"{piece.Object.Name} in {area} does nothing when it is tapped; add an ObjectPlugin_OnClick");
        }
        Assert.True(silent.Count == 0, string.Join('\n', silent));
    }
}
