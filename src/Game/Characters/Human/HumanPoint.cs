/*
 * Adds a person's ears, back, hands and face to BodyPoints; each point may be null.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of a person's body.</summary>
public sealed class HumanPoint : BodyPoints
{
    public SceneObject? leftEar;
    public SceneObject? rightEar;
    public SceneObject? back;
    public SceneObject? leftHand;
    public SceneObject? rightHand;
    public SceneObject? face;
}
