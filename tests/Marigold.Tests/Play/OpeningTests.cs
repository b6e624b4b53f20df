using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Doors, drawers and what lies behind them.</summary>
public class OpeningTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void What_is_in_the_fridge_is_in_reach_while_its_door_is_open()
    {
        player.Start("Kitchen");
        GameManager.GetPlayScreen()!.ScrollToSection(0);
        player.Wait(0.5);
        var cheese = player.Get<Item>("fridge/cheese");
        Assert.Equal(DraggableMode.Lock, cheese.DraggableMode);

        player.Finger.Tap("fridge/offStateUiItem");
        Assert.Equal(DraggableMode.Child, cheese.DraggableMode);
        player.Finger.Drag("fridge/cheese", (-300, -250));
        player.Wait(1);
        Assert.Equal(DraggableMode.Normal, cheese.DraggableMode);

        player.Finger.Tap("fridge/onStateUiItem");
        Assert.Equal(DraggableMode.Lock, player.Get<Item>("fridge/carrot").DraggableMode);
        Assert.Equal(["cabinet-open", "cabinet-close"], player.Heard.Where(sound => sound.StartsWith("cabinet")));
    }
}
