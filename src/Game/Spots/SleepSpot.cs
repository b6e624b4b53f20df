using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place in a bed for one person or animal.</summary>
public sealed class SleepSpot : GuestSpot
{
    [Required] public SceneObject sleepPoint = null!;

    /// <summary>The length of the bed. A shorter guest lies at its head, on the pillow.</summary>
    public float length;

    /// <summary>How much higher animals lie than people. It lets them look over a high rim.</summary>
    public float animalRise;

    protected override SceneObject Point => sleepPoint;
    public override ObjectState GuestState => ObjectState.Sleep;

    protected override bool Suits(Animal animal) => animal.AllowSleep;

    /// <summary>For a guest who is lying down, the centre counts instead of the feet.</summary>
    protected override Vector3 DropPointOf(DraggableObject thing) =>
        thing.State == ObjectState.Sleep ? thing.Position : base.DropPointOf(thing);

    protected override HeldPlace PlaceOf(DraggableObject thing)
    {
        var place = PlaceAtPoint(thing, humanHeight: 25);
        var size = thing.GetSize(); // for people this is the size when standing
        float spare = MathF.Max(length - MathF.Max(size.X, size.Y), 0);
        float rise = thing is Animal ? animalRise : 0;
        return place with { At = place.At + new Vector3(-spare / 2, rise, 0) };
    }
}
