using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The catalogue of special items, the templates of all items, and the effects and sounds that items share.</summary>
public sealed class ItemConfig : Configuration<ItemConfig>
{
    private List<SpecialItemConfig> specialItems = [];
    public IconConfig data = new();
    public ItemShots<TemplateRef> shotEffect = new();
    public ItemShots<Sound> shotSound = new();

    /// <summary>Items that are collected, unlocked and sold like characters.</summary>
    public static List<SpecialItemConfig> SpecialItems => Instance.specialItems;
    public static PrefabConfig Prefab { get; } = new();
    public static IconConfig Data => Instance.data;
    public static ItemShots<TemplateRef> ShotEffect => Instance.shotEffect;
    public static ItemShots<Sound> ShotSound => Instance.shotSound;

    private protected override void Complete(RecordReader reader)
    {
        AddShared(reader, "config/Icons", data);
        specialItems = ReadCatalogue<SpecialItemConfig>(reader, "config/SpecialItems");
    }

    public sealed class SpecialItemConfig : CatalogueEntry
    {
        public ItemData ItemData { get; private set; } = new();
        public override TemplateRef? Template => ItemConfig.Prefab.GetPrefab(ItemData);
        public bool SecretItem { get => IsSecret; init => IsSecret = value; }

        // Shown in the book:
        public string Description { get; init; } = "";
        public RarityLevel RarityLevel { get; init; }
        public int StarLevel { get; init; } = 1;

        /// <summary>Whether the book links the item to the game guide.</summary>
        public bool Tutorial { get; init; }

        private protected override bool FindTemplate(string name)
        {
            ItemData = ItemKinds.Find(name) ?? new();
            return ItemData.PrefabId > 0;
        }
    }

    /// <summary>The templates of all items.</summary>
    public sealed class PrefabConfig
    {
        public TemplateRef? GetPrefab(IdPath data) => GetPrefab(data.TypeId, data.SubtypeId, data.Subtype2Id, data.PrefabId);

        public TemplateRef? GetPrefab(int typeid, int subtypeid, int subtypeid2, int prefabid) =>
            ItemKinds.Names(typeid, subtypeid, subtypeid2)?.TemplateOf(prefabid);
    }
}
