using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of a body at which objects are worn or eaten and effects appear.</summary>
public abstract class BodyPoints
{
    public SceneObject? head;
    public SceneObject? eye;
    public SceneObject? mouth;
    public SceneObject? body;
    public SceneObject? ass;
}
