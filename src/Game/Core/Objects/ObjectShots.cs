using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The effects that play once at six moments of a touch.</summary>
public class ObjectShotEffect
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
    public ParticleEffect? click;
    public ParticleEffect? dragStart;
    public ParticleEffect? dragEnd;
    public ParticleEffect? touchStart;
    public ParticleEffect? touchEnd;
    public ParticleEffect? drop;
}

/// <summary>The sounds that play once at the same moments.</summary>
public class ObjectShotSound
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
    public Sound? click;
    public Sound? dragStart;
    public Sound? dragEnd;
    public Sound? touchStart;
    public Sound? touchEnd;
    public Sound? drop;
}
