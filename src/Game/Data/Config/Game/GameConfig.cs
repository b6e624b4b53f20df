using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The settings of the game as a whole. Times are in seconds unless they say otherwise.</summary>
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
        /// <summary>The name under which the store knows the game.</summary>
        public string? PackageName { get; init; }

        /// <summary>What the check for a network answers; if nothing is said, the system is asked.</summary>
        public bool? IsConnected { get; init; }
    }

    public sealed class AdsConfig
    {
        public TimeKey InterstitialAdsTimeKey { get; init; }
        public bool HasInterstitials { get; init; }
        public float InterstitialAdsCooldown { get; init; } = 60;

        /// <summary>How films end on computers, where nobody offers any.</summary>
        public FilmResult FilmResult { get; init; }
    }

    public sealed class AreaConfig
    {
        /// <summary>How many minutes a locked area stays open after a video.</summary>
        public float UnlockDuration { get; init; } = 30;

        /// <summary>How high above the lower edge of the view the floor begins.</summary>
        public float BlockBottom { get; init; } = 25;
    }

    public sealed class PlayerConfig
    {
        /// <summary>From this age on somebody counts as a grown-up.</summary>
        public int MinAgeForVerify { get; init; } = 14;

        /// <summary>What a new player owns of each currency; what isn't written is 0.</summary>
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
