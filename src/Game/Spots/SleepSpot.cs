using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A place in a bed for one person or animal.</summary>
public sealed class SleepSpot : GuestSpot
{
    [Required] public SceneObject sleepPoint = null!;

    /// <summary>The length of the bed. A shorter guest lies at its head, on the pillow.</summary>
    public float length;

    protected override SceneObject Point => sleepPoint;
    public override ObjectState GuestState => ObjectState.Sleep;

    protected override bool Suits(Animal animal) => animal.AllowSleep;

    protected override HeldPlace PlaceOf(DraggableObject thing)
    {
        var size = thing.GetSize(); // for people this is the size when standing
        float height = thing is Human ? 25 : size.Y / 2;
        float spare = MathF.Max(length - MathF.Max(size.X, size.Y), 0);
        return FacingPlace(new(-spare / 2, height, 0));
    }
}
