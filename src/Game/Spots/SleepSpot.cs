using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place in a bed for one person or animal.</summary>
public sealed class SleepSpot : GuestSpot
{
    [Required] public SceneObject sleepPoint = null!;

    /// <summary>From the head of the bed to its foot. Whoever is shorter lies at the head, on the pillow.</summary>
    public float length;

    protected override SceneObject Point => sleepPoint;
    public override ObjectState GuestState => ObjectState.Sleep;

    protected override bool Suits(Animal animal) => animal.AllowSleep;

    /// <summary>Whoever lies has no feet on the ground.</summary>
    protected override Vector3 GripOf(DraggableObject thing) =>
        thing.State == ObjectState.Sleep ? thing.Position : base.GripOf(thing);

    protected override HeldPlace PlaceOf(DraggableObject thing)
    {
        var place = OwnPlace(thing, humanHeight: 25);
        var size = thing.GetSize(); // people have that of standing upright
        float spare = MathF.Max(length - MathF.Max(size.X, size.Y), 0);
        return place with { At = place.At with { X = -spare / 2 } };
    }
}
