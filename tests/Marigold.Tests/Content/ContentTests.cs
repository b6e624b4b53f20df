using Marigold.Engine;
using Marigold.Game;
using Xunit.Abstractions;

namespace Marigold.Tests.Content;

public class ContentTests(ITestOutputHelper output)
{
    [Fact]
    public void All_content_is_sound()
    {
        var reader = GameContent.NewReader(new ContentFolder(GameContent.Folder));
        var templates = GameTemplates.Open(reader);

        templates.CheckAll();

        output.WriteLine($"Still to be drawn: {string.Join(", ", templates.Undrawn.Order())}");
        Assert.True(reader.Problems.ToString() == "", reader.Problems.ToString());
    }
}
