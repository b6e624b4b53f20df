using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a device makes everybody feel who is near it.</summary>
internal static class Mood
{
    /// <summary>Everybody between the wall and the nearest floor.</summary>
    private static readonly ColliderFilter Loose = new(1 << GameLayers.SpecialObject, -150, 150);

    public static void Spread(FixedObject device, float radius, Emotion emotion, bool playAnimate = true)
    {
        var found = new List<Collider>();
        device.Stage.Physics.FindInCircle(new(device.Position.X, device.Position.Y), radius, Loose, found);
        foreach (var who in found.Select(collider => collider.Object.Get<Resident>()).Distinct())
        {
            who?.EmotionDisplay(emotion, playAnimate);
        }
    }
}
