namespace Marigold.Game;

/// <summary>What people and animals feel, and show at once.</summary>
public enum Emotion
{
    VeryHappy,
    Happy,
    Sad,
    Anger,
    Frightened,
    Hurts,
    Shock,
}
