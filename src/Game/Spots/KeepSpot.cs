using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Keeps things: a table top, a shelf, a stove, a box.</summary>
public sealed class KeepSpot : ItemSpot
{
    /// <summary>Here all of them stand, one before the other ...</summary>
    public SceneObject? keepPoint;

    /// <summary>... or in this box, each where it was put down.</summary>
    public BoxCollider? keepSpace;

    /// <summary>What comes onto another thing moves to the freest place in the box: nothing is hidden that still has to be counted.</summary>
    public bool sideBySide;

    protected override SceneObject? Point => keepPoint;
    protected override BoxCollider? Space => keepSpace;
    protected override ObjectState ItemState => ObjectState.Keep;

    public bool VerifyItemSize(Item item) => IsSmallEnough(item, maxItemSize);

    protected override bool Suits(Item item) => item.allowKeep;

    protected override Vector3 InSpace(DraggableObject thing, BoxCollider space)
    {
        var place = base.InSpace(thing, space);
        var others = sideBySide ? Others(space, thing).ToList() : [];
        if (others.Count == 0 || Gap(place.X) >= thing.GetSize().X * 0.7f)
        {
            return place;
        }
        float room = Math.Max(0, (space.Size.X - thing.GetSize().X) / 2);
        return place with { X = Enumerable.Range(-4, 9).Select(step => step * room / 4).MaxBy(Gap) };

        float Gap(float x) => others.Min(other => Math.Abs(other.At.X - x));
    }
}
