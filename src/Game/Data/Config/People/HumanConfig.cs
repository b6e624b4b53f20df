/*
 * Loads the catalogue of people with their looks, clothes and shared settings, and serves them
 * through static properties that read the current Instance. Looks and clothes need a second pass
 * once they are read, in which their own Complete methods derive picture names from the loaded
 * lists. A fault found in that pass comes with only a text, so Report searches the nodes of the
 * file for it to give the problem a place.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The catalogue of people, their looks and clothes, and settings shared by all people.</summary>
public sealed class HumanConfig : Configuration<HumanConfig>
{
    private List<HumanCharacterConfig> humanCharacters = [];
    private StyleConfig style = new();
    private CostumeConfig costume = new();
    public CareConfig data = new();
    public MindConfig<HumanMindIcons> mind = new();
    public StatusConfig status = new();
    public HumanShots<TemplateRef> shotEffect = new();
    public HumanShots<Sound> shotSound = new();

    public static List<HumanCharacterConfig> HumanCharacters => Instance.humanCharacters;
    public static StyleConfig Style => Instance.style;
    public static CostumeConfig Costume => Instance.costume;
    public static CareConfig Data => Instance.data;
    public static MindConfig<HumanMindIcons> Mind => Instance.mind;
    public static StatusConfig Status => Instance.status;
    public static HumanShots<TemplateRef> ShotEffect => Instance.shotEffect;
    public static HumanShots<Sound> ShotSound => Instance.shotSound;

    private protected override void Complete(RecordReader reader)
    {
        AddShared(reader, "config/Residents", this);
        AddShared(reader, "config/Icons", data);
        humanCharacters = ReadCatalogue<HumanCharacterConfig>(reader, "config/People");
        style = reader.Read<StyleConfig>("config/Looks");
        // The lambda binds the reader and the file name, so that StyleConfig can report a fault
        // without knowing where it was read from.
        style.Complete((text, problem) => Report(reader, "config/Looks", text, problem));
        costume = reader.Read<CostumeConfig>("config/Clothes");
        costume.Complete((text, problem) => Report(reader, "config/Clothes", text, problem));
    }

    /// <summary>Reports a problem that was found only after reading the file, at the line that contains the text.</summary>
    private static void Report(RecordReader reader, string file, string text, string problem)
    {
        var all = reader.Content.Find(file)!;
        // If no node has this text, the problem is attached to the whole file instead of being
        // lost.
        reader.Problems.Add(FindText(all, text) ?? all, problem);
    }

    /// <summary>
    /// Compares the whole text of a node, then searches depth first, list items before entry
    /// values; keys aren't searched. The query is lazy and stops at the first match, so of two
    /// looks with the same pieces the earlier one is marked.
    /// </summary>
    private static Node? FindText(Node node, string text)
    {
        var inside = node.Items.Concat(node.Entries.Select(entry => entry.Value));
        return node.Text == text ? node : inside.Select(part => FindText(part, text)).FirstOrDefault(found => found != null);
    }

    public sealed class HumanCharacterConfig : CatalogueEntry
    {
        public TemplateRef? Prefab { get; private set; }
        public override TemplateRef? Template => Prefab;
        public bool SecretCharacter { get => IsSecret; init => IsSecret = value; }

        /// <summary>
        /// Returns true for any name, which is wrapped in a reference without a lookup here.
        /// </summary>
        private protected override bool FindTemplate(string name)
        {
            Prefab = new(name);
            return true;
        }
    }
}
