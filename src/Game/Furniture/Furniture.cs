using Marigold.Engine;

namespace Marigold.Game;

/// <summary>
/// Furniture that stays where it is and feels a tap, and each part of it that answers by itself: a drawer, a knob, a door.
/// </summary>
public class Furniture : FixedObject
{
    [OwnPart] public TouchItem uiItem = null!;

    /// <summary>Where it feels a finger; if nothing is said, on all that is drawn of it.</summary>
    [OwnPart(typeof(PictureCollider), typeof(BoxCollider), typeof(CircleCollider), typeof(PolygonCollider))] public Collider touchArea = null!;
}
