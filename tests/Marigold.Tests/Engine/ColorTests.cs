/*
 * Codes have six or eight hex digits with an optional "#"; Packed puts red in the lowest byte, so
 * #FF9C94 becomes 0xFF949CFF.
 */
using Marigold.Engine;

namespace Marigold.Tests;

public class ColorTests
{
    [Theory]
    [InlineData("#FF9C94", true, 0xFF949CFF)]
    [InlineData("FF009400", true, 0x009400FF)]
    [InlineData("#FF9C9", false, 0)]
    [InlineData("", false, 0)]
    [InlineData("+12345", false, 0)]
    public void Colour_codes_are_parsed(string text, bool valid, uint packed)
    {
        Assert.Equal(valid, Color.TryParse(text, out var color));
        if (valid)
        {
            Assert.Equal(packed, color.Packed());
        }
    }
}
