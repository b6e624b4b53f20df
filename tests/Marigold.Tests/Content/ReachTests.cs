using System.Text.RegularExpressions;
using Marigold.Game;

namespace Marigold.Tests;

public partial class ReachTests
{
    /// <summary>An item stands in a room, or comes from something there: a shop, a present, a pan or a portrait.</summary>
    [Fact]
    public void Every_item_can_be_found_in_the_game()
    {
        var things = new HashSet<string>();
        var mentioned = new HashSet<string>();
        foreach (string file in Directory.EnumerateFiles(GameContent.Folder, "*.yaml", SearchOption.AllDirectories))
        {
            string text = File.ReadAllText(file);
            if (Path.GetRelativePath(GameContent.Folder, file).StartsWith("items") && text.Contains("each:"))
            {
                things.UnionWith(Named(Thing(), text));
                text = Thing().Replace(text, "");
            }
            mentioned.UnionWith(Named(Word(), MadeOf().Replace(text, "")));
        }
        Assert.Empty(things.Except(mentioned));
    }

    private static IEnumerable<string> Named(Regex pattern, string text) => pattern.Matches(text).Select(match => match.Value);

    [GeneratedRegex(@"^[A-Z]\w+(?=:)", RegexOptions.Multiline)]
    private static partial Regex Thing();

    /// <summary>Matches the materials of recipes. Being one doesn't mean that an item can be found anywhere.</summary>
    [GeneratedRegex(@"^    \w+/\w+:|materialsData: \[.*?\]", RegexOptions.Multiline)]
    private static partial Regex MadeOf();

    [GeneratedRegex(@"\w+")]
    private static partial Regex Word();
}
