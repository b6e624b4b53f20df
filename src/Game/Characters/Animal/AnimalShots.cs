using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects of this animal alone.</summary>
public sealed class AnimalShotEffect : AnimalShots<ParticleEffect>
{
    /// <summary>Whether to use the effects of all animals instead.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>The sounds of this animal alone.</summary>
public sealed class AnimalShotSound : AnimalShots<Sound>
{
    /// <summary>Whether to use the sounds of all animals instead.</summary>
    public bool useGlobalSettings = true;
}
