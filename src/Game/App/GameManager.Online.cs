namespace Marigold.Game;

// Films and the store need a connection. Without one a sign covers the game until it is back, unless the whole game is bought.
public sealed partial class GameManager
{
    /// <summary>Nothing here needs the internet in truth, so that a setting answers; tests and tools choose it, too.</summary>
    public static bool IsOnline { get; set; } = GameConfig.App.IsOnline;

    public static void CheckOnline() => GetPopup(PopupType.Offline)?.SetActivate(!IsOnline && !GameData.Player.UnlockGame);

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus)
        {
            CheckOnline();
        }
    }
}
