namespace Marigold.Game;

/// <summary>How a film ends.</summary>
public enum FilmResult
{
    Watched,
    Skipped,

    /// <summary>There is no film just now.</summary>
    None,
}

// Films that a player watches for a present. Nobody offers them on computers: this stands in for them, and ends as a setting says.
public sealed partial class GameManager
{
    private const float FilmTime = 2;

    /// <summary>What comes of the films; tests and tools choose it, too.</summary>
    public static FilmResult FilmResult { get; set; } = GameConfig.Ads.FilmResult;

    public static bool IsFilmAvailable => Live is not null && FilmResult != FilmResult.None;

    /// <summary>Between two rooms, now and then, unless the whole game is bought. As long as nobody offers any, there is none.</summary>
    private static void ShowInterstitial()
    {
        bool isAvailable = GameConfig.Ads.HasInterstitials && IsFilmAvailable;
        if (GameData.Player.UnlockGame || !isAvailable || !GameData.IsTimeReached(TimeKey.InterstitialAds))
        {
            return;
        }
        GameData.Times[(int)GameConfig.Ads.InterstitialAdsTimeKey] = GameData.Clock.Now.AddSeconds(GameConfig.Ads.InterstitialAdsCooldown);
        ShowFilm(_ => { });
    }

    /// <summary>Shows a film, and tells whether it was watched to its end. Meanwhile nothing else can be touched.</summary>
    public static void ShowFilm(Action<bool> ended)
    {
        if (Live is not { } game || !IsFilmAvailable)
        {
            ended(false);
            return;
        }
        var cover = GetPopup(PopupType.Black);
        cover?.SetActivate(true);
        game.Stage.Tweens.Delay(FilmTime, game.TagOf("_film"), () =>
        {
            cover?.SetActivate(false);
            ended(FilmResult == FilmResult.Watched);
        });
    }
}
