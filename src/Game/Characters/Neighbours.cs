using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Finds the people and animals near an object, such as a musical instrument or a steaming pot.</summary>
public static class Neighbours
{
    /// <summary>Matches objects in the area, but not those far in front of it or behind the scenery.</summary>
    private static readonly ColliderFilter InArea = new(1 << GameLayers.SpecialObject, -150, 150);

    public static List<Resident> Around(SceneObject center, float radius)
    {
        var found = new List<Collider>();
        center.Stage!.Physics.FindInCircle(center.Position.AsVector2(), radius, InArea, found);
        return [.. found.Select(collider => collider.Object.Get<Resident>()).OfType<Resident>().Distinct()];
    }

    /// <summary>Makes all of them show the same emotion.</summary>
    public static void ShowEmotion(SceneObject center, float radius, Emotion emotion, bool playAnimate = true) =>
        Around(center, radius).ForEach(resident => resident.EmotionDisplay(emotion, playAnimate));
}
