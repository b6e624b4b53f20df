using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class ContentTests(Notes notes) : IClassFixture<Notes>
{
    [Fact]
    public void All_content_is_sound()
    {
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        var templates = GameTemplates.Open(reader);

        templates.CheckAll();

        notes.ToBeDrawn(templates.Undrawn);
        Assert.True(reader.Problems.ToString() == "", reader.Problems.ToString());
    }
}
