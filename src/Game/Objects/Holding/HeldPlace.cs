using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Where something that is held belongs.</summary>
/// <param name="Home">What it hangs on.</param>
/// <param name="At">Its place there.</param>
/// <param name="MaskOffset">Unless 0 it comes so far before its home (below 0) or behind it, and hangs on it only when it is there.</param>
/// <param name="Dives">On the way there it already lies between what stands before and behind its place; else it comes before all.</param>
/// <param name="TurnsGuest">It always looks where its home looks; else only where that is mirrored.</param>
public readonly record struct HeldPlace(SceneObject Home, Vector3 At, float MaskOffset = 0, bool TurnsGuest = false, bool Dives = false);
