using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Access to the game's content, and a reader that can resolve all names in it.</summary>
public static class GameContent
{
    public static string Folder { get; } = ContentHome.Find();

    /// <summary>The catalogues whose entries are numbered in written order, and their files.</summary>
    private static readonly (string Table, string File)[] Catalogues =
    [
        ("HumanCharacter", "config/People"),
        ("AnimalCharacter", "config/Animals"),
        ("SpiritCharacter", "config/Spirits"),
        ("SpecialItem", "config/SpecialItems"),
        ("Product", "config/Products"),
    ];

    private static readonly Lazy<RecordReader> reader =
        new(() => NewReader(new ContentFolder(Folder) { Problems = { Listener = Log.Error } }));
    private static readonly Lazy<PictureLibrary> pictures = new(() => new(Path.Combine(Folder, "pictures")));
    private static readonly Lazy<SoundLibrary> sounds = new(() => new(Path.Combine(Folder, "sound")));

    public static RecordReader Reader => reader.Value;

    public static PictureLibrary Pictures => pictures.Value;

    public static SoundLibrary Sounds => sounds.Value;

    public static NameFile ItemNames { get; } = ReadNames("items");
    public static NameFile AnimalNames { get; } = ReadNames("animals");
    public static NameFile SpiritNames { get; } = ReadNames("spirits");

    /// <summary>Looks and clothes, each list named by age and kind: "AdultHairStyle".</summary>
    public static NameFile PeopleNames { get; } = ReadNames("people");

    /// <summary>Creates a reader for a folder of content that knows the game's names, pictures and sounds.</summary>
    public static RecordReader NewReader(ContentFolder folder)
    {
        var reader = new RecordReader(folder) { Pictures = Pictures, Sounds = Sounds };
        reader.Names.Add("Layer", GameLayers.Names);
        reader.Names.Add("Animal", (record, _) => AnimalData.Names(((AnimalInfo)record).typeId)!.Table);
        reader.Names.Add("Spirit", (record, _) => SpiritData.Names(((SpiritInfo)record).typeId)!.Table);
        reader.AddText(ItemKinds.Find, () => ItemKinds.Paths);
        reader.AddText(FoodData.Find, () => ItemNames["Food"]);
        reader.AddText(AnimalData.Find, () => AnimalNames.Paths);
        reader.AddText(SpiritData.Find, () => SpiritNames.Paths);
        reader.AddText(StickerData.Find);
        reader.AddText(name => new TemplateRef(name));
        reader.AddText(name => Material.Find(reader.Sounds, name), () => Material.NamesIn(reader.Sounds));
        foreach (string kind in Enum.GetNames<StyleType>().Concat(Enum.GetNames<CostumeType>()))
        {
            reader.Names.Add(kind, (record, owner) => PeopleNames[$"{AgeOf(record, owner)}{kind}"].Table);
        }
        foreach (var (table, file) in Catalogues)
        {
            reader.Names.Add(table, (_, _) => NamesIn(reader, file));
        }
        return reader;
    }

    /// <summary>Loads the configuration and the first sounds in the background, before the player has to wait for them.</summary>
    public static Task ReadAhead()
    {
        Sounds.PrepareTouchSounds();
        return Task.Run(() => (
            GameConfig.Instance, HumanConfig.Instance, AnimalConfig.Instance, SpiritConfig.Instance, ItemConfig.Instance, ItemChanges.Instance,
            FoodConfig.Instance, PlantConfig.Instance, StickerBookConfig.Instance, IapConfig.Instance));
    }

    private static NameTable NamesIn(RecordReader reader, string file) => new(
        (reader.Content.Find(file)?.Entries ?? []).Where(entry => entry.Key != "each").Select((entry, id) => KeyValuePair.Create(entry.Key, id)));

    /// <summary>The age group whose names of looks and clothes apply to a record.</summary>
    private static AgeGroup AgeOf(object record, object owner) => (record as IAged ?? owner as IAged)?.AgeGroup ?? AgeGroup.Adult;

    private static NameFile ReadNames(string file) =>
        new(File.ReadAllText(Path.Combine(Folder, "config", "names", file + ".txt")));
}
