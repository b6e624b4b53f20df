/*
 * Holds one value per object state, with a subclass fixing the type and starting value for each
 * kind; lookups for states not listed here go to the base class.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A value for each state, including those that only items can be in.</summary>
public abstract class ItemValues<T>(T fallback) : StateValues<T>(fallback)
{
    public T keeping = fallback;
    public T hanging = fallback;
    public T floating = fallback;
    public T sinking = fallback;
    public T holding = fallback;
    public T stacking = fallback;

    /// <summary>
    /// A field added for another state must be listed here and in Of, or code that goes through all
    /// values misses it.
    /// </summary>
    public override IEnumerable<T> All => [.. base.All, keeping, hanging, floating, sinking, holding, stacking];

    /// <summary>
    /// A field that was never set gives its starting value, not the value of another state.
    /// </summary>
    public override T Of(ObjectState state) => state switch
    {
        ObjectState.Keep => keeping,
        ObjectState.Hang => hanging,
        ObjectState.Float => floating,
        ObjectState.Sink => sinking,
        ObjectState.Hold => holding,
        ObjectState.Stack => stacking,
        _ => base.Of(state),
    };
}

public sealed class ItemImage() : ItemValues<Texture2dString?>(null);
public sealed class ItemOffset() : ItemValues<Vector2>(default);
public sealed class ItemRotation() : ItemValues<float>(0);
/// <summary>
/// Starts at 1, so that multiplying by an unset scale changes nothing.
/// </summary>
public sealed class ItemScale() : ItemValues<float>(1);
public sealed class ItemActivateObject() : ItemValues<SceneObject?[]>([]);
public sealed class ItemLoopEffect() : ItemValues<ParticleEffect?>(null);
public sealed class ItemLoopSound() : ItemValues<Sound?>(null);
