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

    /// <summary>Where such a thing will be, if that isn't the place itself: shoes are held before the feet. Its reach counts from there, too.</summary>
    public Func<DraggableObject, Vector3>? Goal { get; init; }

    internal float DistanceTo(DraggableObject thing)
    {
        float distance = Distance(Place.Position, thing);
        return Goal is null ? distance : MathF.Min(distance, Distance(Goal(thing), thing));
    }

    private static float Distance(Vector3 place, DraggableObject thing) => Vector2.Distance(place.AsVector2(), thing.Position.AsVector2());
}
