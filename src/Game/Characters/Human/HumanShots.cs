using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a person has of her own to show when something happens to her.</summary>
public sealed class HumanShotEffect : HumanShots<ParticleEffect>
{
    /// <summary>Shows what all of its kind show.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>What is heard then.</summary>
public sealed class HumanShotSound : HumanShots<Sound>
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
}
