/*
 * Converts between the written path of an animal and its numbers: the type is the AnimalType
 * value, whose name is also the key of the name list, and the prefab number is the index in that
 * list.
 */
namespace Marigold.Game;

public enum AnimalType
{
    General,
    Cat,
    Dog,
    Horse,
    Bird,
    Fish,
    Dragon,
    Mystic,
}

/// <summary>Identifies an animal template. Content writes it as "Dog/PugDog".</summary>
public sealed record AnimalData : IdPath
{
    public AnimalData() : this(0, 0, 0, 0)
    {
    }

    public AnimalData(int typeid, int subtypeid, int subtypeid2, int prefabid) : base(typeid, subtypeid, subtypeid2, prefabid)
    {
    }

    /// <summary>
    /// The list's kind must be a name in AnimalType, or Enum.Parse throws.
    /// </summary>
    public static AnimalData? Find(string path) =>
        GameContent.AnimalNames.TryFind(path, out string kind, out int id) ? new((int)Enum.Parse<AnimalType>(kind), 0, 0, id) : null;

    public string GetAnimalName() => Names(TypeId)?.NameOf(PrefabId) ?? Unknown;

    internal static NameList? Names(int type) => GameContent.AnimalNames.Lists.GetValueOrDefault(((AnimalType)type).ToString());
}
