namespace Marigold.Game;

/// <summary>Opens the game's page in the store, where it can be rated.</summary>
public sealed class RateUsButton : GuardedButton
{
    protected override void Act()
    {
        GameData.Player.RateGame = true;
        Links.OpenStorePage();
    }
}
