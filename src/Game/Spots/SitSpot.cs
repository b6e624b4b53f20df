using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A seat for one person or animal.</summary>
public sealed class SitSpot : GuestSpot
{
    private const float HumanHeight = 75;

    /// <summary>So high above the seat is the middle of somebody who sits.</summary>
    internal static float HeightOf(DraggableObject sitter) => sitter is Human ? HumanHeight : sitter.GetSize().Y / 2;

    [Required] public SceneObject sitPoint = null!;

    protected override SceneObject Point => sitPoint;
    public override ObjectState GuestState => ObjectState.Sit;
    internal bool IsTaken => IsFull;

    protected override bool Suits(Animal animal) => animal.AllowSit;

    /// <summary>There may be a free place next to it.</summary>
    protected override void TurnAwayFromGuest(DraggableObject thing)
    {
        if (GetAreaParent()?.OpenSpots.Where(spot => IsNextTo(spot) && spot.IsFreeFor(thing))
            .MinBy(spot => MathF.Abs(spot.Position.X - thing.Position.X)) is { } free)
        {
            free.AddChild(thing, playAnimate: true);
        }
        else
        {
            base.TurnAwayFromGuest(thing);
        }
    }

    private bool IsNextTo(GuestSpot other) =>
        other.GuestState is ObjectState.Sit or ObjectState.Idle && detector.detectorCollider.Bounds.Meets(other.detector.detectorCollider.Bounds);

    protected override HeldPlace PlaceOf(DraggableObject thing) => OwnPlace(thing, HumanHeight);
}
