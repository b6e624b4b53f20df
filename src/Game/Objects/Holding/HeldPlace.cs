using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The place of a held object.</summary>
/// <param name="Parent">The object that it is attached to.</param>
/// <param name="At">Its position relative to that parent.</param>
/// <param name="MaskOffset">If not 0, it moves there this far behind the parent (negative: in front), and is attached on arrival.</param>
/// <param name="FacesLikeParent">Whether it always faces the way its parent does. Otherwise only if the parent is mirrored.</param>
/// <param name="SortsByDepth">Whether it is already sorted by depth while it moves there. Otherwise it is drawn on top.</param>
public readonly record struct HeldPlace(
    SceneObject Parent, Vector3 At, float MaskOffset = 0, bool FacesLikeParent = false, bool SortsByDepth = false);
