/*
 * Gives each separate timer or reward a key of its own. No member has an explicit value, so they
 * count up from 0 in the order they stand here, and a member inserted between others shifts the
 * number of each one after it.
 */
namespace Marigold.Game;

/// <summary>Times at which something is available again. Saved games contain these names, so don't correct their spelling.</summary>
public enum TimeKey
{
    Default,
    InterstitialAds,
    ShopTemporaryUnlock,
    VideoUnlock,
    DailyReward,
    BonusSurpriseReward,

    VideoReward_Star, VideoReward_Heart, VideoReward_Diamond,

    /// <summary>
    /// Nine groups of five take the numbers 9 to 53, after the nine members above.
    /// SecretReward_Kitchen_03, for example, is 9 + 5 * 5 + 2 = 36, because five groups stand
    /// before the kitchen's.
    /// </summary>
    SecretReward_FrontPalase_01, SecretReward_FrontPalase_02, SecretReward_FrontPalase_03, SecretReward_FrontPalase_04, SecretReward_FrontPalase_05,
    SecretReward_RoyalHall_01, SecretReward_RoyalHall_02, SecretReward_RoyalHall_03, SecretReward_RoyalHall_04, SecretReward_RoyalHall_05,
    SecretReward_PuzzleHall_01, SecretReward_PuzzleHall_02, SecretReward_PuzzleHall_03, SecretReward_PuzzleHall_04, SecretReward_PuzzleHall_05,
    SecretReward_DuchessBedRoom_01, SecretReward_DuchessBedRoom_02, SecretReward_DuchessBedRoom_03, SecretReward_DuchessBedRoom_04, SecretReward_DuchessBedRoom_05,
    SecretReward_BathRoom_01, SecretReward_BathRoom_02, SecretReward_BathRoom_03, SecretReward_BathRoom_04, SecretReward_BathRoom_05,
    SecretReward_Kitchen_01, SecretReward_Kitchen_02, SecretReward_Kitchen_03, SecretReward_Kitchen_04, SecretReward_Kitchen_05,
    SecretReward_Garden_01, SecretReward_Garden_02, SecretReward_Garden_03, SecretReward_Garden_04, SecretReward_Garden_05,
    SecretReward_TopDeck_01, SecretReward_TopDeck_02, SecretReward_TopDeck_03, SecretReward_TopDeck_04, SecretReward_TopDeck_05,
    SecretReward_SkyLand_01, SecretReward_SkyLand_02, SecretReward_SkyLand_03, SecretReward_SkyLand_04, SecretReward_SkyLand_05,

    /// <summary>
    /// Three groups of five, numbered 54 to 68.
    /// </summary>
    BookReward_Star_01, BookReward_Star_02, BookReward_Star_03, BookReward_Star_04, BookReward_Star_05,
    BookReward_Heart_01, BookReward_Heart_02, BookReward_Heart_03, BookReward_Heart_04, BookReward_Heart_05,
    BookReward_Diamond_01, BookReward_Diamond_02, BookReward_Diamond_03, BookReward_Diamond_04, BookReward_Diamond_05,
}
