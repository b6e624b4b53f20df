using System.Numerics;

namespace Marigold.Game;

/// <summary>A spot for people and animals. Each kind says who of them lets itself be put there, and in which state they are then.</summary>
public abstract class GuestSpot : HoldingSpot
{
    public bool allowHuman = true;
    public bool allowAnimal = true;
    public AllowMode allowAnimalMode;
    public List<AnimalType> customAllowAnimalTypes = [];
    public List<AnimalData> customAllowAnimals = [];
    public Vector2 maxAnimalSize = new(200);

    /// <summary>Here nobody shows what he wants.</summary>
    public bool hideMind;

    /// <summary>What its guests do here besides, as their motions know it: hold on to ropes, or close to them what they carry.</summary>
    public List<string> gestures = [];

    protected override int Capacity => 1;

    /// <summary>The state in which its guests are.</summary>
    public abstract ObjectState GuestState { get; }

    protected override ObjectState StateOf(DraggableObject thing) => GuestState;

    /// <summary>Whether it has the time and is where it can be taken from.</summary>
    protected virtual bool IsFree(DraggableObject thing) =>
        !thing.IsDoingSomething && thing.State is not (ObjectState.Preview or ObjectState.Collect);

    /// <summary>Whether such an animal lets itself be put here.</summary>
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

    /// <summary>Who finds the only place taken stands beside it, and not before whoever has it.</summary>
    protected override void TurnAway(DraggableObject thing)
    {
        if (Capacity == 1 && IsFull && thing.Holder is null && Accepts(thing))
        {
            pushOut.MoveBeside(thing);
        }
        else
        {
            base.TurnAway(thing);
        }
    }

    protected override bool Accepts(DraggableObject thing) => IsFree(thing) && thing switch
    {
        Human => allowHuman,
        Animal animal => allowAnimal && Suits(animal) && IsSmallEnough(animal, maxAnimalSize)
            && allowAnimalMode.Allows(animal.data.ToAnimalData(), customAllowAnimalTypes, customAllowAnimals),
        _ => false,
    };

    /// <summary>A seat or a bed: its guest looks where it looks.</summary>
    /// <param name="humanHeight">So high above the point is the middle of a person.</param>
    protected HeldPlace OwnPlace(DraggableObject guest, float humanHeight)
    {
        float height = guest is Human ? humanHeight : guest.GetSize().Y / 2;
        return new(GetChildParent(), new(0, height, 0), maskOffset, TurnsGuest: true, Dives: true);
    }
}
