namespace Marigold.Game;

/// <summary>How a video ad ends.</summary>
public enum FilmResult
{
    Watched,
    Skipped,

    /// <summary>No video ad is available.</summary>
    None,
}

// Video ads ("films"), which players watch for a reward. Computers have no provider for them, so they are simulated.
public sealed partial class GameManager
{
    private const float FilmTime = 2;

    /// <summary>How every simulated video ad ends. Tests and tools change it.</summary>
    public static FilmResult FilmResult { get; set; } = GameConfig.Ads.FilmResult;

    public static bool IsFilmAvailable => Live is not null && FilmResult != FilmResult.None;

    /// <summary>Shows an ad while the area or the screen switches, unless the game has been bought or the last ad was too recent.</summary>
    private static void ShowInterstitial()
    {
        bool isAvailable = GameConfig.Ads.HasInterstitials && IsFilmAvailable;
        if (GameData.Player.UnlockGame || !isAvailable || !GameData.IsTimeReached(TimeKey.InterstitialAds))
        {
            return;
        }
        GameData.Times[(int)GameConfig.Ads.InterstitialAdsTimeKey] = GameData.Clock.Now.AddSeconds(GameConfig.Ads.InterstitialAdsCooldown);
        ShowVideoAd(_ => { });
    }

    /// <summary>Shows a video ad, which blocks all input, and then reports whether it was watched to the end.</summary>
    public static void ShowVideoAd(Action<bool> ended)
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
