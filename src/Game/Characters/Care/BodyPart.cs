using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of a body that takes objects: the mouth, a hand, the head.</summary>
/// <param name="Center">The centre of its reach, which stays in place when the part itself moves.</param>
/// <param name="CanTake">Whether the part can take the object at all.</param>
public sealed record BodyPart(SceneObject Center, float Reach, Func<DraggableObject, bool> CanTake, Action<DraggableObject> Take)
{
    /// <summary>The animator parameter for the reaction to an object: getting ready for it, or refusing it.</summary>
    public Func<DraggableObject, string>? Reaction { get; init; }

    /// <summary>Whether the part is made for the objects that it takes. It then goes first, even if a hand is nearer.</summary>
    public bool HasPriority { get; init; }

    /// <summary>Where the object will be, if not at Center: shoes go to the feet. The reach then counts from there, too.</summary>
    public Func<DraggableObject, Vector3>? TargetPosition { get; init; }

    internal bool IsNear(DraggableObject thing) => Distance(Center.Position, thing.Position.AsVector2()) <= Reach;

    /// <summary>
    /// The distance of the object, or of the finger if that is nearer: players may hold trousers or staffs by one end. For food, the finger
    /// doesn't count, or children would eat what is meant for their hand.
    /// </summary>
    internal float DistanceTo(DraggableObject thing)
    {
        var at = thing.Position.AsVector2();
        float distance = Distance(Center.Position, at);
        if (TargetPosition is not null)
        {
            distance = MathF.Min(distance, Distance(TargetPosition(thing), at));
        }
        return thing is Item and not Item_Food ? MathF.Min(distance, Distance(Center.Position, thing.ReleasePoint)) : distance;
    }

    private static float Distance(Vector3 position, Vector2 at) => Vector2.Distance(position.AsVector2(), at);
}
