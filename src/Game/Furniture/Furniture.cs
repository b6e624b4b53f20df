using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A piece of furniture that can be tapped, or a part of one that reacts by itself: a drawer, a knob, a door.</summary>
public class Furniture : FixedObject
{
    [OwnPart] public TouchItem uiItem = null!;

    /// <summary>The area in which it can be touched: by default, all of its drawings.</summary>
    [OwnPart(typeof(PictureCollider), typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))]
    public Collider touchArea = null!;
}
