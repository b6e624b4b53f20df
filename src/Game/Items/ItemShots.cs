using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What is seen or heard when something is done with a thing, and comes of it.</summary>
public abstract class OwnItemShots<T> where T : class
{
    /// <summary>Plays what all things play.</summary>
    public bool useGlobalSettings = true;

    public T? stackItem;
    public T? mixUp;
    public T? transformation;
}

public sealed class ItemShotEffect : OwnItemShots<ParticleEffect>;

public sealed class ItemShotSound : OwnItemShots<Sound>;
