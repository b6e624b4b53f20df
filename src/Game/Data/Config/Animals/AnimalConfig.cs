/*
 * Gathers everything the game configures about animals. The inherited Read loads the class's own
 * settings, then calls Complete, which adds the shared files, the catalogue and the evolution
 * lines. Static properties other than Prefab go through Instance, so the first use of one triggers
 * that reading. A catalogue entry turns its name into an AnimalData, which Prefab then turns into
 * a template.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The catalogue of animals, their evolution, and settings shared by all animals.</summary>
public sealed class AnimalConfig : Configuration<AnimalConfig>
{
    private List<AnimalCharacterConfig> animalCharacters = [];
    public CareConfig data = new();
    public EvolutionConfig evolution = new();
    public MindConfig<AnimalMindIcons> mind = new();
    public StatusConfig status = new();
    public AnimalShots<TemplateRef> shotEffect = new();
    public AnimalShots<Sound> shotSound = new();

    public static List<AnimalCharacterConfig> AnimalCharacters => Instance.animalCharacters;
    public static PrefabConfig Prefab { get; } = new();
    public static CareConfig Data => Instance.data;
    public static EvolutionConfig Evolution => Instance.evolution;
    public static MindConfig<AnimalMindIcons> Mind => Instance.mind;
    public static StatusConfig Status => Instance.status;
    public static AnimalShots<TemplateRef> ShotEffect => Instance.shotEffect;
    public static AnimalShots<Sound> ShotSound => Instance.shotSound;

    private protected override void Complete(RecordReader reader)
    {
        AddShared(reader, "config/Residents", this);
        AddShared(reader, "config/Icons", data);
        animalCharacters = ReadCatalogue<AnimalCharacterConfig>(reader, "config/Animals");
        if (reader.Content.Find("config/Evolution") is { } lines)
        {
            // Appended after any lines already present. The order matters because EvolutionConfig
            // uses the first line that contains an animal.
            evolution.Lines.AddRange(reader.ReadTable<EvolutionConfig.LineConfig>(lines).Values);
        }
    }

    public sealed class AnimalCharacterConfig : CatalogueEntry
    {
        public AnimalData AnimalData { get; private set; } = new();
        public override TemplateRef? Template => AnimalConfig.Prefab.GetPrefab(AnimalData);
        public bool SecretCharacter { get => IsSecret; init => IsSecret = value; }

        private protected override bool FindTemplate(string name)
        {
            // An unknown name yields all zeros, so the test below fails and ReadCatalogue reports
            // a problem. The entry still stays in the catalogue, which keeps the indexes of later
            // entries unchanged. A name at index 0 of its list fails too.
            AnimalData = AnimalData.Find(name) ?? new();
            return AnimalData.PrefabId > 0;
        }
    }

    public sealed class PrefabConfig
    {
        /// <summary>Finds a template by its type and number; the subtypes don't matter.</summary>
        public TemplateRef? GetPrefab(AnimalData data) => AnimalData.Names(data.TypeId)?.TemplateOf(data.PrefabId);
    }
}
