using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat for one person or animal.</summary>
public sealed class SitSpot : GuestSpot
{
    [Required] public SceneObject sitPoint = null!;

    protected override SceneObject Point => sitPoint;
    public override ObjectState GuestState => ObjectState.Sit;

    protected override bool Suits(Animal animal) => animal.AllowSit;

    /// <summary>Finds a seat whose guest would be hidden by something that covers this box.</summary>
    internal static SitSpot? FindTaken(Area area, Box covered) =>
        area.OpenSpots.OfType<SitSpot>().FirstOrDefault(seat => seat.IsFull && seat.extentCollider.Bounds.Overlaps(covered));

    /// <summary>The height of a sitting character's centre above the seat.</summary>
    internal static float HeightOf(DraggableObject sitter) => sitter is Human ? 75 : sitter.GetSize().Y / 2;

    protected override HeldPlace PlaceOf(DraggableObject thing) => FacingPlace(new(0, HeightOf(thing), 0));
}
