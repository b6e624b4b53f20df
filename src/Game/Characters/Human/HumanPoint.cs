using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of a body at which things are worn and held, and something happens.</summary>
public sealed class HumanPoint
{
    public SceneObject? head;
    public SceneObject? eye;
    public SceneObject? leftEar;
    public SceneObject? rightEar;
    public SceneObject? back;
    public SceneObject? body;
    public SceneObject? mouth;
    public SceneObject? leftHand;
    public SceneObject? rightHand;
    public SceneObject? face;
    public SceneObject? ass;
}
