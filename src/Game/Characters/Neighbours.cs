using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>People and animals who are near a place: whoever hears the music there, or breathes what comes out of a pot.</summary>
public static class Neighbours
{
    /// <summary>Not those far in front or behind the scenery.</summary>
    private static readonly ColliderFilter Somebody = new(1 << GameLayers.SpecialObject, -150, 150);

    [ThreadStatic]
    private static List<Collider>? found;

    public static List<Resident> Around(SceneObject place, float radius)
    {
        place.Stage!.Physics.FindInCircle(place.Position.AsVector2(), radius, Somebody, found ??= []);
        return [.. found.Select(collider => collider.Object.Get<Resident>()).OfType<Resident>().Distinct()];
    }

    /// <summary>All of them feel the same.</summary>
    public static void Move(SceneObject place, float radius, Emotion emotion, bool playAnimate = true) =>
        Around(place, radius).ForEach(who => who.EmotionDisplay(emotion, playAnimate));
}
