namespace Marigold.Game;

/// <summary>Which animals an object accepts, by type or by name.</summary>
public sealed class AnimalFilter
{
    public AllowMode allowAnimalMode;
    public List<AnimalType> customAllowAnimalTypes = [];
    public List<AnimalData> customAllowAnimals = [];

    public bool Allows(Animal animal) => allowAnimalMode.Allows(animal.data.ToAnimalData(), customAllowAnimalTypes, customAllowAnimals);
}
