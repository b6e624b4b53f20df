using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat for one person or animal.</summary>
public sealed class SitSpot : GuestSpot
{
    [Required] public SceneObject sitPoint = null!;

    protected override SceneObject Point => sitPoint;
    public override ObjectState GuestState => ObjectState.Sit;

    protected override bool Suits(Animal animal) => animal.AllowSit;

    /// <summary>The height of a sitting character's centre above the seat.</summary>
    internal static float HeightOf(DraggableObject sitter) => sitter is Human ? 75 : sitter.GetSize().Y / 2;

    protected override HeldPlace PlaceOf(DraggableObject thing) => FacingPlace(new(0, HeightOf(thing), 0));
}
