using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Water in which people and animals swim, and things float or sink. It is divided into rows, one behind the other: who swims in a
/// nearer row is lower on the screen.
/// </summary>
public sealed class WaterArea : MixedSpot
{
    /// <summary>Who swims exactly on the line between two rows belongs to the upper one, whatever rounding does to it.</summary>
    private const float Tolerance = 0.01f;

    [Required] public BoxCollider waterSpace = null!;

    /// <summary>The height of a row.</summary>
    public float deep = 100;

    /// <summary>So high above the ground of its row lies what has sunk: the side of a tub would hide it.</summary>
    public float sunkHeight;

    public WaterArea()
    {
        maxChildObject = 100;
    }

    protected override BoxCollider Space => waterSpace;
    public override ObjectState GuestState => ObjectState.Swim;

    /// <summary>It stays between the water and what stands before it.</summary>
    protected override bool ComesOutAtTouch => false;

    /// <summary>Half of all swimmers lies below the surface anyway.</summary>
    protected override float MostHidden => 0.2f;

    private float Height => waterSpace.Size.Y;
    internal float RowHeight => deep > 0 ? deep : MathF.Max(Height, 1);

    /// <summary>So high in the room the water stands where somebody swims.</summary>
    internal float SurfaceAt(DraggableObject swimmer) =>
        waterSpace.Object.ToWorldPoint(new Vector2(0, TopOfRow(swimmer.GetBaseLocalPosition().Y))).Y;

    protected override bool Suits(Animal animal) => animal.AllowSwim;

    protected override ObjectState StateOf(DraggableObject thing) =>
        thing is not Item item ? base.StateOf(thing) : item.allowFloat ? ObjectState.Float : ObjectState.Sink;

    protected override HeldPlace PlaceOf(DraggableObject thing) => base.PlaceOf(thing) with { Dives = true };

    protected override Vector3 InSpace(DraggableObject thing, BoxCollider space)
    {
        var foot = Inside(space, thing, thing.GetBasePosition());
        float top = TopOfRow(foot.Y);
        float height = thing.GetBottomExtents(IsMirrored);
        bool hasSunk = thing.State == ObjectState.Sink;
        bool floats = !hasSunk && height < RowHeight;
        return Apart(space, thing, new(foot.X, floats ? top : top - RowHeight + height + (hasSunk ? sunkHeight : 0), DepthOf(thing, top)));
    }

    protected override void RefreshDepths()
    {
        foreach (var child in ChildObjects)
        {
            if (child.Object.Parent == waterSpace.Object)
            {
                child.LocalPosition = child.LocalPosition with { Z = DepthOf(child, TopOfRow(child.GetBaseLocalPosition().Y)) };
            }
        }
    }

    private float TopOfRow(float foot)
    {
        float last = MathF.Max(MathF.Ceiling(Height / RowHeight) - 1, 0);
        float row = MathF.Floor((foot + Height / 2 + Tolerance) / RowHeight);
        return (Math.Clamp(row, 0, last) + 1) * RowHeight - Height / 2;
    }

    /// <summary>In a row things are before animals, and these before people. A baby isn't hidden by her mother.</summary>
    private float DepthOf(DraggableObject thing, float top)
    {
        float rank = thing switch { Item => 2, Animal => 1, Human who => (int)who.AgeGroup / 3f, _ => 0 };
        float depth = top / 5 + DepthInRow(thing) - rank * maxChildObject * 0.001f;
        return MathF.Min(MathF.Max(depth, (top - RowHeight) / 5 + 1), top / 5) - Height / 10;
    }
}
