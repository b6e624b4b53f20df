using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Finds the characters and items near a place.</summary>
public static class Neighbours
{
    /// <summary>Matches objects in the area, but not those far in front of it or behind the scenery.</summary>
    private static readonly ColliderFilter InArea = new(1 << GameLayers.SpecialObject, -150, 150);

    [ThreadStatic]
    private static List<Collider>? touching;

    /// <summary>
    /// Finds the people and animals near an object, such as a musical instrument or a steaming pot. An object in a hidden area has none.
    /// </summary>
    public static List<Resident> Around(SceneObject center, float radius) =>
        center.IsActive ? In<Resident>(center.Stage!, center.Position.AsVector2(), radius) : [];

    /// <summary>Finds what touches the box, or nearly does.</summary>
    public static List<DraggableObject> Around(Stage stage, Box box) => In<DraggableObject>(stage, box.Center, box.Size.Length() / 2);

    /// <summary>Makes all of them show the same emotion.</summary>
    public static void ShowEmotion(SceneObject center, float radius, Emotion emotion, bool playAnimate = true) =>
        Around(center, radius).ForEach(resident => resident.EmotionDisplay(emotion, playAnimate));

    private static List<T> In<T>(Stage stage, Vector2 center, float radius) where T : DraggableObject
    {
        touching ??= [];
        stage.Physics.FindInCircle(center, radius, InArea, touching);
        var things = new List<T>(touching.Count);
        foreach (var collider in touching)
        {
            if (collider.Object.Get<T>() is { } thing && !things.Contains(thing))
            {
                things.Add(thing);
            }
        }
        return things;
    }
}
