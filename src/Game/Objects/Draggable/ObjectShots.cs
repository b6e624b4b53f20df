using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects that a thing plays when it is touched.</summary>
public sealed class ObjectShotEffect : TouchShots<ParticleEffect>
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>The sounds that it plays then.</summary>
public sealed class ObjectShotSound : TouchShots<Sound>
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
}
