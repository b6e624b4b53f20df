using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects that an object plays when it is touched.</summary>
public sealed class ObjectShotEffect : TouchShots<ParticleEffect>
{
    /// <summary>Whether to use those that all objects of its kind share.</summary>
    public bool useGlobalSettings = true;
}

/// <summary>The sounds that an object plays when it is touched.</summary>
public sealed class ObjectShotSound : TouchShots<Sound>
{
    /// <summary>Whether to use those that all objects of its kind share.</summary>
    public bool useGlobalSettings = true;
}
