using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place in a bed for one person or animal.</summary>
public sealed class SleepSpot : GuestSpot
{
    [Required] public SceneObject sleepPoint = null!;

    protected override SceneObject Point => sleepPoint;
    public override ObjectState GuestState => ObjectState.Sleep;

    protected override bool Suits(Animal animal) => animal.AllowSleep;

    /// <summary>Whoever lies has no feet on the ground.</summary>
    protected override Vector3 GripOf(DraggableObject thing) =>
        thing is LivelyObject { State: ObjectState.Sleep } ? thing.Position : base.GripOf(thing);

    protected override HeldPlace PlaceOf(LivelyObject thing) => OwnPlace(thing, humanHeight: 25);
}
