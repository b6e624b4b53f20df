using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Water in which people and animals swim, and items float or sink. It is divided into rows, one behind the other. The nearer a row, the
/// lower it is on the screen.
/// </summary>
public sealed class WaterArea : MixedSpot
{
    /// <summary>Keeps a swimmer on the line between two rows in the upper one, despite rounding errors.</summary>
    private const float Tolerance = 0.01f;

    [Required] public BoxCollider waterSpace = null!;

    /// <summary>The height of a row, greater than 0.</summary>
    public float deep = 100;

    /// <summary>The height of sunken items above the bottom of their row, so that the side of a tub doesn't hide them.</summary>
    public float sunkHeight;

    public WaterArea()
    {
        maxChildObject = 100;
    }

    protected override BoxCollider Space => waterSpace;
    public override ObjectState GuestState => ObjectState.Swim;

    /// <summary>A touched object stays between the water and what is in front of it.</summary>
    protected override bool ShowsTouchedInFront => false;

    /// <summary>
    /// Low for characters, even in a life ring, because their lower half is under water anyway, and faces matter more than toys.
    /// </summary>
    protected override float MaxHiddenShare(DraggableObject thing) =>
        thing is Item && !thing.Content.Exists(static held => held is Character) ? 0.6f : 0.2f;

    private float Height => waterSpace.Size.Y;

    /// <summary>The height of the water's surface in the row of a swimmer, in world coordinates.</summary>
    internal float SurfaceAt(DraggableObject swimmer) =>
        waterSpace.Object.ToWorldPoint(new Vector2(0, TopOfRow(swimmer.LocalPosition.Y - HeightOf(swimmer)))).Y;

    protected override bool Suits(Animal animal) => animal.AllowSwim;

    protected override ObjectState StateOf(DraggableObject thing) =>
        thing is not Item item ? base.StateOf(thing) : item.allowFloat ? ObjectState.Float : ObjectState.Sink;

    protected override HeldPlace PlaceOf(DraggableObject thing) => base.PlaceOf(thing) with { SortsByDepth = true };

    protected override Vector3 PositionInSpace(DraggableObject thing, BoxCollider space)
    {
        float height = HeightOf(thing);
        var foot = ClampToSpace(space, thing, thing.Position - new Vector3(0, height, 0));
        float top = TopOfRow(foot.Y);
        bool hasSunk = thing.State == ObjectState.Sink;
        bool floats = !hasSunk && height < deep;
        float y = floats ? top : top - deep + height + (hasSunk ? sunkHeight : 0);
        return FindFreePosition(space, thing, new(foot.X, y, DepthOf(thing, top)));
    }

    protected override void RefreshDepths()
    {
        foreach (var child in ChildObjects)
        {
            if (child.Object.Parent == waterSpace.Object)
            {
                child.LocalPosition = child.LocalPosition with { Z = DepthOf(child, TopOfRow(child.LocalPosition.Y - HeightOf(child))) };
            }
        }
    }

    /// <summary>The height of an object's centre above its feet.</summary>
    private static float HeightOf(DraggableObject thing) => thing is Animal animal ? animal.HeightInWater : thing.GetBottomExtents(false);

    private float TopOfRow(float foot)
    {
        float last = MathF.Max(MathF.Ceiling(Height / deep) - 1, 0);
        float row = MathF.Floor((foot + Height / 2 + Tolerance) / deep);
        return (Math.Clamp(row, 0, last) + 1) * deep - Height / 2;
    }

    /// <summary>In a row, items are in front of animals, and animals in front of people. Babies are in front of adults.</summary>
    private float DepthOf(DraggableObject thing, float top)
    {
        float rank = thing switch { Item => 2, Animal => 1, Human human => (int)human.AgeGroup / 3f, _ => 0 };
        float depth = top / 5 + DepthInRow(thing) - rank * maxChildObject * 0.001f;
        return MathF.Min(MathF.Max(depth, (top - deep) / 5 + 1), top / 5) - Height / 10;
    }
}
