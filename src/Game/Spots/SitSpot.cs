using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat for one person or animal.</summary>
public sealed class SitSpot : HoldingSpot
{
    /// <summary>So high above the seat is the middle of whoever sits there.</summary>
    private const float SittingHeight = 75;

    [Required] public SceneObject sitPoint = null!;
    public bool allowHuman = true;
    public bool allowAnimal = true;
    public AllowMode allowAnimalMode;
    public List<AnimalType> customAllowAnimalTypes = [];
    public List<AnimalData> customAllowAnimals = [];
    public Vector2 maxAnimalSize = new(200);

    protected override int Capacity => 1;
    protected override ObjectState ChildState => ObjectState.Sit;

    public override SceneObject GetChildParent() => sitPoint;

    protected override bool Accepts(LivelyObject thing)
    {
        bool isFree = !thing.IsDoingSomething && thing.State is not (ObjectState.Preview or ObjectState.Collect);
        return isFree && thing switch
        {
            Human => allowHuman,
            Animal animal => allowAnimal && animal.AllowSit && IsSmallEnough(animal)
                && allowAnimalMode.Allows(animal.data.ToAnimalData(), customAllowAnimalTypes, customAllowAnimals),
            _ => false,
        };
    }

    protected override HeldPlace PlaceOf(LivelyObject thing)
    {
        float height = thing is Human ? SittingHeight : thing.GetSize().Y / 2;
        return new(sitPoint, new(0, height, 0), maskOffset, TurnsGuest: true);
    }

    private bool IsSmallEnough(Animal animal)
    {
        var size = animal.GetSize(ObjectState.Sit);
        return size.X <= maxAnimalSize.X && size.Y <= maxAnimalSize.Y;
    }
}
