using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Who is near a thing: whoever hears its music, or breathes what comes out of it.</summary>
public static class Neighbours
{
    /// <summary>People and animals who stand there, not those far in front or behind the scenery.</summary>
    private static readonly ColliderFilter Somebody = new(1 << GameLayers.SpecialObject, -150, 150);

    [ThreadStatic]
    private static List<Collider>? found;

    public static List<Resident> Around(Item thing, float radius)
    {
        thing.Stage.Physics.FindInCircle(thing.Axis.Position.AsVector2(), radius, Somebody, found ??= []);
        return [.. found.Select(collider => collider.Object.Get<Resident>()).OfType<Resident>()];
    }

    /// <summary>Whether something happens that has so many chances in a hundred.</summary>
    public static bool Happens(this Dice dice, float percent) => dice.Range(0f, 100) < percent;
}
