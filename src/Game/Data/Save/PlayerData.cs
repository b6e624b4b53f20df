namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>What belongs to the player herself.</summary>
    public sealed class PlayerData
    {
        /// <summary>How many days running the daily reward was taken.</summary>
        public int DailyRewardCombo;
        public int TutorialProgress;

        /// <summary>One amount for each <see cref="Currency"/>.</summary>
        public readonly List<int> Money = [];

        /// <summary>The player has been on the store's page to rate the game.</summary>
        public bool RateGame;

        /// <summary>The full game is bought: no advertising, and no area locks again.</summary>
        public bool UnlockGame;
    }

    /// <summary>How loud the game is, from 0 to 1.</summary>
    public sealed class SettingData
    {
        public float AudioMusicVolume;
        public float AudioSoundVolume;
    }

    /// <summary>How far a guided tutorial has come.</summary>
    public sealed class QuestData
    {
        public int Progress;
        public bool IsActived;
        public bool IsCompleted;
    }

    /// <summary>What is known of a product of the store.</summary>
    public sealed class IapProductData
    {
        public bool IsPurchased;
    }
}
