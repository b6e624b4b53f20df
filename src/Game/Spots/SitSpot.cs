using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat for one person or animal.</summary>
public sealed class SitSpot : GuestSpot
{
    [Required] public SceneObject sitPoint = null!;

    protected override SceneObject Point => sitPoint;
    public override ObjectState GuestState => ObjectState.Sit;

    protected override bool Suits(Animal animal) => animal.AllowSit;

    protected override HeldPlace PlaceOf(LivelyObject thing) => OwnPlace(thing, humanHeight: 75);
}
