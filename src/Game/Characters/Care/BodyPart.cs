using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of a body that takes things: the mouth, a hand, the head.</summary>
/// <param name="Place">From here its reach counts; it stays where it is when the part itself moves.</param>
/// <param name="Takes">Whether such a thing belongs here at all.</param>
public sealed record BodyPart(SceneObject Place, float Reach, Func<DraggableObject, bool> Takes, Action<DraggableObject> Take)
{
    /// <summary>How the body shows that it is ready for the thing, or would rather not have it.</summary>
    public Func<DraggableObject, string>? Sign { get; init; }

    /// <summary>It comes before a nearer part that takes anything.</summary>
    public bool IsMadeForIt { get; init; }

    /// <summary>
    /// Where such a thing will be, if that isn't the place itself: shoes are held before the feet. Its reach counts from there, too, and
    /// also for the finger: who holds trousers by their end puts that end before the body.
    /// </summary>
    public Func<DraggableObject, Vector3>? Goal { get; init; }

    internal float DistanceTo(DraggableObject thing)
    {
        var at = thing.Position.AsVector2();
        float distance = Distance(Place.Position, at);
        if (Goal is not null)
        {
            distance = MathF.Min(distance, Distance(Goal(thing), at));
            distance = MathF.Min(distance, Distance(Place.Position, thing.LastFinger?.WorldPosition ?? at));
        }
        return distance;
    }

    private static float Distance(Vector3 place, Vector2 at) => Vector2.Distance(place.AsVector2(), at);
}
