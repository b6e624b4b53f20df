namespace Marigold.Game;

/// <summary>What people and animals can feel and show.</summary>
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
