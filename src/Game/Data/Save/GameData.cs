using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// The player's saved game. The records are changed in place. They are loaded once at the start, and written to the disk regularly and
/// whenever the game is paused.
/// </summary>
public static partial class GameData
{
    private const float DataVersion = 1;
    private const string Marker = "COPPER-HARBOURS";
    private const string VersionKey = "DataVersion";

    private static Preferences store = new();
    private static bool loaded;
    private static bool isSaveDue;

    public static PlayerData Player { get; private set; } = new();
    public static SettingData Setting { get; private set; } = new();
    public static WorldData World { get; private set; } = new();
    public static DockData Dock { get; private set; } = new();
    public static List<DateTime> Times { get; } = [];
    public static List<HumanCharacterData> HumanCharacters { get; } = [];
    public static List<AnimalCharacterData> AnimalCharacters { get; } = [];
    public static List<SpiritCharacterData> SpiritCharacters { get; } = [];
    public static List<SpecialItemData> SpecialItems { get; } = [];
    public static List<SpecialFoodData> SpecialFoods { get; } = [];
    public static List<StickerCollectionData> StickerCollections { get; } = [];
    public static List<QuestData> Quests { get; } = [];
    public static List<IapProductData> IapProducts { get; } = [];

    public static TrustedClock Clock { get; private set; } = new();

    public static bool IsReadOnly { get; private set; }

    /// <summary>Whether the last attempt to write to the disk failed.</summary>
    public static bool HasSaveFailed => store.HasWriteFailed;

    private static bool CanSave => loaded && !IsReadOnly;

    public static float GetDataVersion() => DataVersion;

    /// <summary>Starts a session that keeps its progress in this store.</summary>
    public static void Open(Preferences preferences, TrustedClock? clock = null)
    {
        store = preferences;
        Clock = clock ?? new();
        IsReadOnly = false;
        loaded = false;
        isSaveDue = false;
    }

    /// <summary>Loads the records once per session. If read-only, the disk isn't changed for the rest of the session.</summary>
    public static void Load(bool readOnly)
    {
        if (loaded)
        {
            return;
        }
        IsReadOnly = readOnly;
        InitLists();
        if (!HasGameData())
        {
            SetDefaultGameData();
        }
        if (!IsDataVersionCurrent())
        {
            UpgradeGameData();
        }
        loaded = true;
        LoadAll();
    }

    /// <summary>Resets all progress to that of a new player.</summary>
    public static void ResetGameData()
    {
        if (!loaded)
        {
            return;
        }
        loaded = false;
        InitLists();
        SetDefaultGameData();
        loaded = true;
        LoadAll();
    }

    /// <summary>Writes everything to the disk and waits until it is done.</summary>
    public static void SaveAll()
    {
        if (CanSave)
        {
            VisitKeys(SaveKeyVisitor.Task.Save);
            store.Flush();
        }
    }

    /// <summary>Saves within the next frame. Call this whenever the player wins or buys something, so that a crash can't undo it.</summary>
    public static void SaveSoon() => isSaveDue = true;

    /// <summary>Called once per frame. Writes all requested saves at once, in the background.</summary>
    public static void SaveIfDue()
    {
        if (isSaveDue && CanSave)
        {
            VisitKeys(SaveKeyVisitor.Task.Save);
            store.FlushSoon();
        }
        isSaveDue = false;
    }

    /// <summary>Whether the time has come at which a reward, a video or an advertisement is available again.</summary>
    public static bool IsTimeReached(TimeKey timeKey) => loaded && Clock.Now >= Times[(int)timeKey];

    private static void InitLists()
    {
        Resize(Player.Money, CountOf<Currency>());
        Resize(World.Areas, CountOf<AreaId>());
        Resize(Times, CountOf<TimeKey>());
        Resize(HumanCharacters, HumanConfig.HumanCharacters.Count);
        Resize(AnimalCharacters, AnimalConfig.AnimalCharacters.Count);
        Resize(SpiritCharacters, SpiritConfig.SpiritCharacters.Count);
        Resize(SpecialItems, ItemConfig.SpecialItems.Count);
        Resize(SpecialFoods, FoodConfig.SpecialFoods.Count);
        Resize(StickerCollections, StickerBookConfig.StickerCollections.Count);
        for (int i = 0; i < StickerCollections.Count; i++)
        {
            Resize(StickerCollections[i].Stickers, StickerBookConfig.StickerCollections[i].Stickers.Count);
        }
        Resize(Quests, CountOf<QuestId>());
        Resize(IapProducts, IapConfig.Products.Count);
    }

    private static int CountOf<T>() where T : struct, Enum => Enum.GetNames<T>().Length;

    private static void Resize<T>(List<T> list, int count) where T : new()
    {
        list.Clear();
        for (int i = 0; i < count; i++)
        {
            list.Add(new T());
        }
    }

    private static bool HasGameData()
    {
        bool hasMarker = store.Has(Marker);
        if (!hasMarker)
        {
            Log.Info("DATA : No Game Data !!");
        }
        return hasMarker;
    }

    private static bool IsDataVersionCurrent()
    {
        bool isCurrent = store.Get(VersionKey, 0f) == DataVersion;
        if (!isCurrent)
        {
            Log.Info($"DATA : No Game Data Version v{DataVersion}");
        }
        return isCurrent;
    }

    private static void SetDefaultGameData()
    {
        if (!IsReadOnly)
        {
            Log.Info($"DATA : Set Default Game Data v{DataVersion}");
            store.Set(Marker, "ON");
            WriteNew(SaveKeyVisitor.Task.Default);
        }
    }

    private static void UpgradeGameData()
    {
        if (!IsReadOnly)
        {
            Log.Info($"DATA : Update Game Data Version v{store.Get(VersionKey, 0f)} -> v{DataVersion}");
            WriteNew(SaveKeyVisitor.Task.Complete);
        }
    }

    private static void WriteNew(SaveKeyVisitor.Task task)
    {
        store.Set(VersionKey, DataVersion);
        store.Set("DataDate", DateTime.UtcNow.ToString("u"));
        VisitKeys(task);
        store.Flush();
    }

    private static void LoadAll() => VisitKeys(SaveKeyVisitor.Task.Load);
}
