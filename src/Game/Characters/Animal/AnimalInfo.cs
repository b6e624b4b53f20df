using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Who an animal is, and how well it sleeps.</summary>
public sealed class AnimalInfo : CreatureInfo
{
    /// <summary>The place in the catalogue of animals; -1 for one that isn't in it.</summary>
    [Id("AnimalCharacter")] public int animalCharacterId = -1;
    [Id(typeof(AnimalType))] public int typeId;

    /// <summary>Its place among the animals of its type.</summary>
    [Id("Animal")] public int prefabId;

    /// <summary>In percent, whenever the sun rises.</summary>
    public float sleepOnDayChance;

    /// <summary>In percent, whenever night falls.</summary>
    public float sleepOnNightChance = 50;

    public int AnimalCharacterId => animalCharacterId;
    public int TypeId => typeId;
    public int PrefabId => prefabId;
    public float SleepOnDayChance => sleepOnDayChance;
    public float SleepOnNightChance => sleepOnNightChance;
}
