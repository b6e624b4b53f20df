using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What a person's body has beyond that.</summary>
public sealed class HumanPoint : BodyPoints
{
    public SceneObject? leftEar;
    public SceneObject? rightEar;
    public SceneObject? back;
    public SceneObject? leftHand;
    public SceneObject? rightHand;
    public SceneObject? face;
}
