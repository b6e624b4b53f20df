using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests.Data;

[Collection("The player's game")]
public class ConfigurationTests
{
    [Fact]
    public void All_configuration_is_read_without_a_slip()
    {
        object[] all =
        [
            HumanConfig.Instance, AnimalConfig.Instance, SpiritConfig.Instance, ItemConfig.Instance, FoodConfig.Instance,
            PlantConfig.Instance, StickerBookConfig.Instance, IapConfig.Instance, GameConfig.Instance,
        ];
        Assert.Equal(9, all.Length);
        Assert.Equal([], GameContent.Reader.Problems.Lines().Where(line => line.StartsWith("content/config", StringComparison.Ordinal)));
    }
}
