using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>All that follows from the state of a creature.</summary>
/// <param name="Images">The names of pictures from its own sheet, "_Sleep" being that of the same creature; all blank keeps the one it has.</param>
/// <param name="Offsets">Where its body is, seen from its own place.</param>
/// <param name="Rotations">In degrees to the left, while it looks to the left.</param>
/// <param name="ActivateObjects">What is only there meanwhile, such as a cushion.</param>
public readonly record struct StateLooks(
    StateValues<Texture2dString?> Images,
    StateValues<Vector2> Offsets,
    StateValues<float> Rotations,
    StateValues<float> Scales,
    StateValues<SceneObject?[]> ActivateObjects,
    StateValues<ParticleEffect?> LoopEffects,
    StateValues<Sound?> LoopSounds);
