using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What an animal has of its own to show when something happens to it.</summary>
public sealed class AnimalShotEffect : AnimalShots<ParticleEffect>
{
    /// <summary>Shows what all of its kind show.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>What is heard then.</summary>
public sealed class AnimalShotSound : AnimalShots<Sound>
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
}
