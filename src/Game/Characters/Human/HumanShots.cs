using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects of this person alone.</summary>
public sealed class HumanShotEffect : HumanShots<ParticleEffect>
{
    /// <summary>Whether to use the effects of all people instead.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>The sounds of this person alone.</summary>
public sealed class HumanShotSound : HumanShots<Sound>
{
    /// <summary>Whether to use the sounds of all people instead.</summary>
    public bool useGlobalSettings = true;
}
