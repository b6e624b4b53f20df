using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A part of a body that takes things: the mouth, a hand, the head.</summary>
/// <param name="Place">From here its reach counts; it stays where it is when the part itself moves.</param>
/// <param name="Takes">Whether such a thing belongs here at all.</param>
public sealed record BodyPart(SceneObject Place, float Reach, Func<LivelyObject, bool> Takes, Action<LivelyObject> Take)
{
    /// <summary>How the body shows that it is ready for the thing, or would rather not have it.</summary>
    public Func<LivelyObject, string>? Sign { get; init; }

    /// <summary>It comes before a nearer part that takes anything.</summary>
    public bool IsMadeForIt { get; init; }
}
