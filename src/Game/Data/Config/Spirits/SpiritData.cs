/*
 * Turns a spirit's written path into numbers and its type number back into a list of names.
 */
namespace Marigold.Game;

/// <summary>
/// The names must equal the kinds in GameContent.SpiritNames, since Find parses them and Names
/// looks them up as text.
/// </summary>
public enum SpiritType
{
    General,
    Fairy,
}

/// <summary>Identifies a spirit template. Content writes it as "Fairy/Cupid".</summary>
public sealed record SpiritData : IdPath
{
    public SpiritData() : this(0, 0, 0, 0)
    {
    }

    public SpiritData(int typeid, int subtypeid, int subtypeid2, int prefabid) : base(typeid, subtypeid, subtypeid2, prefabid)
    {
    }

    public static SpiritData? Find(string path) =>
        GameContent.SpiritNames.TryFind(path, out string kind, out int id) ? new((int)Enum.Parse<SpiritType>(kind), 0, 0, id) : null;

    /// <summary>
    /// An undefined type such as 7 becomes the text "7", which names no SpiritType.
    /// </summary>
    internal static NameList? Names(int type) => GameContent.SpiritNames.Lists.GetValueOrDefault(((SpiritType)type).ToString());
}
