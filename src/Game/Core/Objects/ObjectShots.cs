using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What plays once at six moments of a touch.</summary>
public abstract class ObjectShot<T> where T : class
{
    /// <summary>Plays what all of its kind play.</summary>
    public bool useGlobalSettings = true;
    public T? click;
    public T? dragStart;
    public T? dragEnd;
    public T? touchStart;
    public T? touchEnd;
    public T? drop;
}

public sealed class ObjectShotEffect : ObjectShot<ParticleEffect>;

public sealed class ObjectShotSound : ObjectShot<Sound>;
