using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Everything the player has reached. The records lie open and are changed in place; they are read from
/// the disk once at the start, and written every minute and whenever the game is put away.
/// </summary>
public static partial class GameData
{
    private const float DataVersion = 1;
    private const string Marker = "COPPER-HARBOURS";
    private const string VersionKey = "DataVersion";

    private static Preferences store = new();
    private static bool readOnly;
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

    public static bool IsReadOnly => readOnly;

    /// <summary>The last try to write to the disk failed.</summary>
    public static bool IsNotSaved => store.IsNotWritten;

    private static bool CanSave => loaded && !readOnly;

    public static float GetDataVersion() => DataVersion;

    /// <summary>Begins a run of the game: from here on progress is kept in this store. The boot calls it before anything else.</summary>
    public static void Open(Preferences preferences, TrustedClock? clock = null)
    {
        store = preferences;
        Clock = clock ?? new();
        readOnly = false;
        loaded = false;
        isSaveDue = false;
    }

    /// <summary>Fills the records once a run; later calls do nothing. Read-only, the disk stays as it is until the end of the run.</summary>
    public static void Load(bool readOnly)
    {
        if (loaded)
        {
            return;
        }
        GameData.readOnly = readOnly;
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

    /// <summary>Puts all progress back to that of a new player.</summary>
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

    /// <summary>Writes everything to the disk, when the game is paused or left.</summary>
    public static void SaveAll()
    {
        if (CanSave)
        {
            Walk(KeyWalk.Task.Save);
            store.Flush();
        }
    }

    /// <summary>Whoever lets the player win or buy something calls this: from the next frame on it outlives whatever happens.</summary>
    public static void SaveSoon() => isSaveDue = true;

    /// <summary>Once a frame. However much was won in it, it is written once, and the game doesn't wait for the disk.</summary>
    public static void SaveIfDue()
    {
        if (isSaveDue && CanSave)
        {
            Walk(KeyWalk.Task.Save);
            store.FlushSoon();
        }
        isSaveDue = false;
    }

    /// <summary>Whether the moment has come that was set for a reward, a video or an advertisement.</summary>
    public static bool IsTimeReached(TimeKey timeKey) => loaded && Clock.Now >= Times[(int)timeKey];

    private static void InitLists()
    {
        Resize(Player.Money, Names<Currency>());
        Resize(World.Areas, Names<AreaId>());
        Resize(Times, Names<TimeKey>());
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
        Resize(Quests, Names<QuestId>());
        Resize(IapProducts, IapConfig.Products.Count);
    }

    private static int Names<T>() where T : struct, Enum => Enum.GetNames<T>().Length;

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
        bool has = store.Has(Marker);
        if (!has)
        {
            Log.Info("DATA : No Game Data !!");
        }
        return has;
    }

    private static bool IsDataVersionCurrent()
    {
        bool current = store.Get(VersionKey, 0f) == DataVersion;
        if (!current)
        {
            Log.Info($"DATA : No Game Data Version v{DataVersion}");
        }
        return current;
    }

    private static void SetDefaultGameData()
    {
        if (!readOnly)
        {
            Log.Info($"DATA : Set Default Game Data v{DataVersion}");
            store.Set(Marker, "ON");
            WriteNew(KeyWalk.Task.Default);
        }
    }

    private static void UpgradeGameData()
    {
        if (!readOnly)
        {
            Log.Info($"DATA : Update Game Data Version v{store.Get(VersionKey, 0f)} -> v{DataVersion}");
            WriteNew(KeyWalk.Task.Complete);
        }
    }

    private static void WriteNew(KeyWalk.Task task)
    {
        store.Set(VersionKey, DataVersion);
        store.Set("DataDate", DateTime.UtcNow.ToString("u"));
        Walk(task);
        store.Flush();
    }

    private static void LoadAll() => Walk(KeyWalk.Task.Load);
}
