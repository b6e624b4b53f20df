using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How an object looks and sounds in each state.</summary>
/// <param name="Images">Picture names. "_Sleep" is the sleeping variant of its own picture; if all are blank, the picture stays.</param>
/// <param name="Offsets">The offset of the drawing from the object's position.</param>
/// <param name="Rotations">In degrees counterclockwise, while it faces left.</param>
/// <param name="ActivateObjects">Parts that are only shown in that state, such as a cushion.</param>
public readonly record struct StateLooks(
    StateValues<Texture2dString?> Images,
    StateValues<Vector2> Offsets,
    StateValues<float> Rotations,
    StateValues<float> Scales,
    StateValues<SceneObject?[]> ActivateObjects,
    StateValues<ParticleEffect?> LoopEffects,
    StateValues<Sound?> LoopSounds);
