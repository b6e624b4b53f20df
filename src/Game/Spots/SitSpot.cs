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

    /// <summary>Who finds the seat taken gets the nearest free place next to it, or stands beside it, and not before any sitter.</summary>
    protected override void TurnAway(DraggableObject thing)
    {
        if (!IsTaken || thing.Holder is not null || !Accepts(thing))
        {
            base.TurnAway(thing);
        }
        else if (GetAreaParent()?.OpenSpots.Where(spot => IsNextTo(spot) && spot.IsFreeFor(thing))
            .MinBy(spot => MathF.Abs(spot.Position.X - thing.Position.X)) is { } free)
        {
            free.AddChild(thing, playAnimate: true);
        }
        else
        {
            pushOut.MoveBeside(thing);
        }
    }

    private bool IsNextTo(GuestSpot other) =>
        other.GuestState is ObjectState.Sit or ObjectState.Idle && detector.detectorCollider.Bounds.Meets(other.detector.detectorCollider.Bounds);

    protected override HeldPlace PlaceOf(DraggableObject thing) => OwnPlace(thing, HumanHeight);
}
