/*
 * Loads the catalogue of spirits and their shared settings, and serves them through static
 * properties. Each catalogue entry resolves its name to a SpiritData in FindTemplate, and Template
 * later turns that into a template through PrefabConfig.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The catalogue of spirits, and settings shared by all spirits.</summary>
public sealed class SpiritConfig : Configuration<SpiritConfig>
{
    private List<SpiritCharacterConfig> spiritCharacters = [];
    public IconConfig data = new();
    public TouchShots<TemplateRef> shotEffect = new();
    public TouchShots<Sound> shotSound = new();

    public static List<SpiritCharacterConfig> SpiritCharacters => Instance.spiritCharacters;
    /// <summary>
    /// Holds no data of its own, so unlike its neighbours it doesn't come from Instance.
    /// </summary>
    public static PrefabConfig Prefab { get; } = new();
    public static IconConfig Data => Instance.data;
    public static TouchShots<TemplateRef> ShotEffect => Instance.shotEffect;
    public static TouchShots<Sound> ShotSound => Instance.shotSound;

    private protected override void Complete(RecordReader reader)
    {
        AddShared(reader, "config/Icons", data);
        spiritCharacters = ReadCatalogue<SpiritCharacterConfig>(reader, "config/Spirits");
    }

    public sealed class SpiritCharacterConfig : CatalogueEntry
    {
        public SpiritData SpiritData { get; private set; } = new();
        /// <summary>
        /// Looked up again at each access; null if the type has no list of names.
        /// </summary>
        public override TemplateRef? Template => SpiritConfig.Prefab.GetPrefab(SpiritData);
        public bool SecretCharacter { get => IsSecret; init => IsSecret = value; }

        private protected override bool FindTemplate(string name)
        {
            // An unknown name gives a SpiritData of zeros, whose PrefabId of 0 makes the next line
            // return false. Real templates must therefore have numbers above 0.
            SpiritData = SpiritData.Find(name) ?? new();
            return SpiritData.PrefabId > 0;
        }
    }

    public sealed class PrefabConfig
    {
        /// <summary>Finds a template by its type and number; the subtypes don't matter.</summary>
        public TemplateRef? GetPrefab(SpiritData data) => SpiritData.Names(data.TypeId)?.TemplateOf(data.PrefabId);
    }
}
