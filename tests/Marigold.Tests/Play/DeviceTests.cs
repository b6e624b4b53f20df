using Marigold.Driver;
using Marigold.Game;

namespace Marigold.Tests;

/// <summary>Furniture that does something for a while.</summary>
public class DeviceTests
{
    private readonly Player player = new(GameStage.Open());

    [Fact]
    public void The_telephone_rings_to_its_end_however_often_it_is_tapped()
    {
        player.Start("RoyalHall");
        GameManager.GetPlayScreen()!.ScrollToSection(0.7f);
        player.Wait(0.5);
        var telephone = player.Get<Telephone>("telephone");
        player.Finger.Tap("telephone");
        player.Wait(1.5);
        player.Finger.Tap("telephone");
        Assert.True(telephone.animator.GetBool("isRinging"));
        player.Wait(0.6);
        Assert.False(telephone.animator.GetBool("isRinging"));
        Assert.Single(player.Heard, "phone-loop");
        player.Finger.Tap("telephone");
        Assert.True(telephone.animator.GetBool("isRinging"));
    }
}
