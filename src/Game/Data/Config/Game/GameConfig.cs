using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Settings of the game as a whole. Times are in seconds unless stated otherwise.</summary>
public sealed partial class GameConfig : Configuration<GameConfig>
{
    public AppConfig app = new();
    public AdsConfig ads = new();
    public AreaConfig area = new();
    public PlayerConfig player = new();
    public CurrencyConfig currency = new();
    public DrawingConfig drawing = new();
    public DailyRewardConfig dailyReward = new();
    public SurpriseRewardConfig surpriseReward = new();
    public VideoRewardConfig videoReward = new();
    public VideoUnlocksConfig videoUnlock = new();
    public ShopConfig shop = new();
    public SettingConfig setting = new();

    public static AppConfig App => Instance.app;
    public static AdsConfig Ads => Instance.ads;
    public static AreaConfig Area => Instance.area;
    public static PlayerConfig Player => Instance.player;
    public static CurrencyConfig Currency => Instance.currency;
    public static DrawingConfig Drawing => Instance.drawing;
    public static DailyRewardConfig DailyReward => Instance.dailyReward;
    public static SurpriseRewardConfig SurpriseReward => Instance.surpriseReward;
    public static VideoRewardConfig VideoReward => Instance.videoReward;
    public static VideoUnlocksConfig VideoUnlock => Instance.videoUnlock;
    public static ShopConfig Shop => Instance.shop;
    public static SettingConfig Setting => Instance.setting;

    public sealed class AppConfig
    {
        /// <summary>The game's identifier in the store.</summary>
        public string? PackageName { get; init; }

        /// <summary>Overrides the result of the network check; by default, the system is asked.</summary>
        public bool? IsConnected { get; init; }
    }

    public sealed class AdsConfig
    {
        public TimeKey InterstitialAdsTimeKey { get; init; }
        public bool HasInterstitials { get; init; }
        public float InterstitialAdsCooldown { get; init; } = 60;

        /// <summary>How simulated video ads end. There are no real ones on computers.</summary>
        public VideoAdResult VideoAdResult { get; init; }
    }

    public sealed class AreaConfig
    {
        /// <summary>Minutes for which a video unlocks an area.</summary>
        public float UnlockDuration { get; init; } = 30;

        /// <summary>How far above the lower edge of the view the floor ends.</summary>
        public float BlockBottom { get; init; } = 25;
    }

    public sealed class PlayerConfig
    {
        /// <summary>The minimum age for passing the parental gate.</summary>
        public int MinAgeForVerify { get; init; } = 14;

        /// <summary>How much of each currency a new player has; 0 if not given.</summary>
        [KeyedBy(typeof(Currency))] public List<int> StarterMoney { get; init; } = [];
    }

    public sealed class CurrencyConfig
    {
        [KeyedBy(typeof(Currency))] public List<Texture2dString> Icons { get; init; } = [];
    }

    public sealed class SettingConfig
    {
        public float AudioMusicVolume { get; init; } = 0.25f;
        public float AudioSoundVolume { get; init; } = 1;
    }
}
