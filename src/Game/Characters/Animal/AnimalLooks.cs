/*
 * Keeps one value per animal state, such as a picture or sound; Of picks it by state, and
 * subclasses fix only type and fallback.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A value for each state of an animal.</summary>
public abstract class AnimalValues<T>(T fallback) : ResidentValues<T>(fallback)
{
    public T clinging = fallback;
    public T holding = fallback;

    /// <summary>
    /// A state field added here must also join this list, or callers walking All miss it.
    /// </summary>
    public override IEnumerable<T> All => [.. base.All, clinging, holding];

    public override T Of(ObjectState state) => state switch
    {
        ObjectState.Cling => clinging,
        ObjectState.Hold => holding,
        _ => base.Of(state),
    };
}

public sealed class AnimalImage() : AnimalValues<Texture2dString?>(null);

public sealed class AnimalOffset() : AnimalValues<Vector2>(default);

public sealed class AnimalRotation() : AnimalValues<float>(0);

/// <summary>
/// A factor of 1 keeps the size, where 0 would shrink it to nothing.
/// </summary>
public sealed class AnimalScale() : AnimalValues<float>(1);

public sealed class AnimalActivateObject() : AnimalValues<SceneObject?[]>([]);

public sealed class AnimalLoopEffect() : AnimalValues<ParticleEffect?>(null);

public sealed class AnimalLoopSound() : AnimalValues<Sound?>(null);
