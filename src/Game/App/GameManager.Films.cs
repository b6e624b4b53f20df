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
