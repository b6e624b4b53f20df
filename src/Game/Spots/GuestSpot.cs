using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A spot for people and animals. Subclasses decide which animals it suits, and the state of its guests.</summary>
public abstract class GuestSpot : HoldingSpot
{
    public bool allowHuman = true;
    public bool allowAnimal = true;
    [Inline] public AnimalFilter animalFilter = new();
    public Vector2 maxAnimalSize = new(200);

    /// <summary>Hides the guests' thought bubbles.</summary>
    public bool hideMind;

    /// <summary>Whether tools still reach the guests while the spot is locked, such as the water in a closed shower.</summary>
    public bool letsToolsThrough;

    /// <summary>Animation parameters that are set for its guests, such as "isOnSwing" to hold on to the ropes.</summary>
    public List<string> gestures = [];

    protected override int Capacity => 1;

    public abstract ObjectState GuestState { get; }

    protected override ObjectState StateOf(DraggableObject thing) => GuestState;

    /// <summary>Finds a seat, perch or bed whose guest would be hidden by something that covers this box.</summary>
    internal static GuestSpot? FindTaken(Stage stage, Box covered)
    {
        foreach (var guest in Neighbours.Around(stage, covered))
        {
            if (guest.Holder is GuestSpot { IsFull: true } spot && spot.extentCollider.Bounds.Overlaps(covered))
            {
                return spot;
            }
        }
        return null;
    }

    /// <summary>Whether the object isn't busy, and neither on display nor in the dock.</summary>
    protected override bool CanBePlaced(DraggableObject thing) =>
        !thing.IsDoingSomething && thing.State is not (ObjectState.Preview or ObjectState.Collect);

    /// <summary>Whether an animal can be put here.</summary>
    protected abstract bool Suits(Animal animal);

    protected override void OnObjectAwake()
    {
        if (hideMind)
        {
            OnAddChild.Add(static (guest, _) => (guest as Resident)?.Mind.EnableForceHideMind());
            OnRemoveChild.Add(static (guest, _) => (guest as Resident)?.Mind.DisableForceHideMind());
        }
        foreach (string gesture in gestures)
        {
            OnAddChild.Add((guest, _) => (guest as Resident)?.SetBool(gesture, true));
            OnRemoveChild.Add((guest, _) => (guest as Resident)?.SetBool(gesture, false));
        }
        base.OnObjectAwake();
    }

    /// <summary>A guest who finds the only place taken is moved next to it, so that they don't hide the occupant.</summary>
    protected override void HandleRefused(DraggableObject thing)
    {
        if (Capacity == 1 && IsFull && thing.Holder is null && CanBePlaced(thing) && Accepts(thing))
        {
            pushOut.MoveBeside(thing, ChildObjects[0]);
        }
        else
        {
            base.HandleRefused(thing);
        }
    }

    protected override bool Accepts(DraggableObject thing) => thing switch
    {
        Human => allowHuman,
        Animal animal => allowAnimal && Suits(animal) && IsSmallEnough(animal, maxAnimalSize) && animalFilter.Allows(animal),
        _ => false,
    };

    /// <summary>A place in a seat or bed. The guest faces the same way as the furniture.</summary>
    /// <param name="at">The position of the guest's centre, relative to the point.</param>
    protected HeldPlace FacingPlace(Vector3 at) => new(GetChildParent(), at, maskOffset, FacesLikeParent: true, SortsByDepth: true);
}
