/*
 * Gives each aspect of a spirit's look its own type, fixing the kind of value held per state and
 * the value passed to the base as default.
 */
using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// A value for each state of a spirit.
public sealed class SpiritImage() : StateValues<Texture2dString?>(null);

public sealed class SpiritOffset() : StateValues<Vector2>(default);

public sealed class SpiritRotation() : StateValues<float>(0);

/// <summary>
/// The default is 1 because a scale multiplies; 0 would shrink the picture to nothing.
/// </summary>
public sealed class SpiritScale() : StateValues<float>(1);

public sealed class SpiritActivateObject() : StateValues<SceneObject?[]>([]);

public sealed class SpiritLoopEffect() : StateValues<ParticleEffect?>(null);

public sealed class SpiritLoopSound() : StateValues<Sound?>(null);
