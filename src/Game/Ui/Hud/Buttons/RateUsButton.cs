namespace Marigold.Game;

/// <summary>Leads to the store's page of the game, where it can be rated.</summary>
public sealed class RateUsButton : GuardedButton
{
    protected override void Act()
    {
        GameData.Player.RateGame = true;
        Links.OpenStorePage();
    }
}
