namespace Marigold.Game;

/// <summary>How a video ad ends.</summary>
public enum VideoAdResult
{
    Watched,
    Skipped,

    /// <summary>No video ad is available.</summary>
    None,
}

// Video ads, which players watch for a reward. Computers have no provider for them, so they are simulated.
public sealed partial class GameManager
{
    private const float VideoAdTime = 2;

    /// <summary>How every simulated video ad ends. Tests and tools change it.</summary>
    public static VideoAdResult VideoAdResult { get; set; } = GameConfig.Ads.VideoAdResult;

    public static bool IsVideoAdAvailable => Live is not null && VideoAdResult != VideoAdResult.None;

    /// <summary>Shows a video ad, which blocks all input, and then reports whether it was watched to the end.</summary>
    public static void ShowVideoAd(Action<bool> onEnded)
    {
        if (Live is not { } game || !IsVideoAdAvailable)
        {
            onEnded(false);
            return;
        }
        game.Stage.Fingers.ReleaseAll(); // a finger that still holds the home button must not leave during the video
        var blackPopup = GetPopup(PopupType.Black);
        blackPopup?.SetActivate(true);
        game.Stage.Tweens.Delay(VideoAdTime, game.TagOf("_video-ad"), () =>
        {
            blackPopup?.SetActivate(false);
            onEnded(VideoAdResult == VideoAdResult.Watched);
        });
    }

    /// <summary>Shows an ad while the area or the screen switches, unless the game has been bought or the last ad was too recent.</summary>
    private static void ShowInterstitial()
    {
        bool isAvailable = GameConfig.Ads.HasInterstitials && IsVideoAdAvailable;
        if (GameData.Player.UnlockGame || !isAvailable || !GameData.IsTimeReached(TimeKey.InterstitialAds))
        {
            return;
        }
        GameData.Times[(int)GameConfig.Ads.InterstitialAdsTimeKey] = GameData.Clock.Now.AddSeconds(GameConfig.Ads.InterstitialAdsCooldown);
        ShowVideoAd(_ => { });
    }
}
