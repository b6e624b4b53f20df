namespace Marigold.Game;

public static partial class GameData
{
    /// <summary>The player's general progress.</summary>
    public sealed class PlayerData
    {
        /// <summary>The index of the next daily reward. It starts over after a missed day.</summary>
        public int DailyRewardCombo;
        public int TutorialProgress;

        /// <summary>One amount for each <see cref="Currency"/>.</summary>
        public readonly List<int> Money = [];

        /// <summary>Whether the player has been asked to rate the game, or has opened its page in the store.</summary>
        public bool RateGame;

        /// <summary>Whether the full game was bought: no advertising, and no locked areas.</summary>
        public bool UnlockGame;

        /// <summary>Adds money without showing it. Call <see cref="MoneyPanel.GiveMoney"/> to let it fly to the counter.</summary>
        public void AddMoney(Currency currency, int value)
        {
            Money[(int)currency] = (int)Math.Min((long)Money[(int)currency] + value, int.MaxValue);
            SaveSoon();
        }
    }

    /// <summary>Volumes from 0 to 1.</summary>
    public sealed class SettingData
    {
        public float AudioMusicVolume;
        public float AudioSoundVolume;
    }

    /// <summary>The progress of a tutorial.</summary>
    public sealed class QuestData
    {
        public int Progress;
        public bool IsActived;
        public bool IsCompleted;
    }

    /// <summary>The player's record of a store product.</summary>
    public sealed class IapProductData
    {
        public bool IsPurchased;
    }
}
