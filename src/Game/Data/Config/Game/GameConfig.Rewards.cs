using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The three rewards that can be earned by a video.</summary>
public enum VideoRewardType
{
    StarReward,
    HeartReward,
    DiamondReward,
}

/// <summary>An amount of money and its picture.</summary>
public class RewardConfig
{
    public Texture2dString Image { get; init; } = new();
    public Currency CurrencyType { get; init; }
    public int Value { get; init; } = 1;

    /// <summary>"12 Heart", for the statistics.</summary>
    public string Name => $"{Value} {CurrencyType}";
}

public sealed partial class GameConfig
{
    public sealed class DailyRewardConfig
    {
        public TimeKey TimeKey { get; init; }

        /// <summary>One reward for each consecutive day, starting over after the last.</summary>
        public List<RewardConfig> Rewards { get; init; } = [];
    }

    public sealed class SurpriseRewardConfig
    {
        public TimeKey TimeKey { get; init; }
        public float VideoBonusCooldown { get; init; } = 60;
        public float FreeBonusCooldown { get; init; } = 60;
        public List<RewardConfig> Rewards { get; init; } = [];

        /// <summary>How likely each reward is, compared with the others.</summary>
        public List<float> Chances { get; init; } = [];
    }

    public sealed class VideoRewardConfig
    {
        [KeyedBy(typeof(VideoRewardType))] public List<TimedRewardConfig> Rewards { get; init; } = [];
    }

    public sealed class TimedRewardConfig : RewardConfig
    {
        public TimeKey TimeKey { get; init; }
        public float VideoRewardCooldown { get; init; } = 60;
        public float FreeRewardCooldown { get; init; } = 60;
    }

    /// <summary>Cooldowns until the next temporary unlock, after one for a video and after a free one.</summary>
    public abstract class TemporaryUnlockConfig
    {
        public TimeKey TimeKey { get; init; }
        public float VideoUnlockCooldown { get; init; } = 60;
        public float FreeUnlockCooldown { get; init; } = 60;
    }

    public sealed class VideoUnlocksConfig : TemporaryUnlockConfig;

    public sealed class ShopConfig : TemporaryUnlockConfig;
}
