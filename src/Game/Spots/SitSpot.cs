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

    protected override bool Suits(Animal animal) => animal.AllowSit;

    /// <summary>Who finds the seat taken stands beside it, and not before any sitter.</summary>
    protected override void TurnAway(DraggableObject thing)
    {
        if (IsFull && Accepts(thing))
        {
            pushOut.MoveBeside(thing);
        }
        else
        {
            base.TurnAway(thing);
        }
    }

    protected override HeldPlace PlaceOf(DraggableObject thing) => OwnPlace(thing, HumanHeight);
}
