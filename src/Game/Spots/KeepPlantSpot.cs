/*
 * Holds one plant at keepPoint; while it stays, HoldingSpot's AddChild refuses a second one and
 * moves it aside, because MakesRoom remains false here.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A stand for one plant.</summary>
public sealed class KeepPlantSpot : HoldingSpot
{
    [Required] public SceneObject keepPoint = null!;
    public Vector2 maxPlantSize = new(100);

    protected override SceneObject Point => keepPoint;
    protected override int Capacity => 1;

    protected override ObjectState StateOf(DraggableObject thing) => ObjectState.Custom;

    protected override bool Accepts(DraggableObject thing) =>
        thing is Item_Plant { allowKeep: true, IsUsable: true, IsOnDisplay: false }
        && IsSmallEnough(thing, maxPlantSize);
}
