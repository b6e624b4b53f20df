using Marigold.Engine;

namespace Marigold.Game;

/// <summary>An item's own effects or sounds for being stacked, mixed and transformed.</summary>
public abstract class OwnItemShots<T> where T : class
{
    /// <summary>Whether to play those of all items instead.</summary>
    public bool useGlobalSettings = true;

    public T? stackItem;
    public T? mixUp;
    public T? transformation;
}

public sealed class ItemShotEffect : OwnItemShots<ParticleEffect>;

public sealed class ItemShotSound : OwnItemShots<Sound>;
