using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The points of a body at which things are worn, eaten and done.</summary>
public abstract class BodyPoints
{
    public SceneObject? head;
    public SceneObject? eye;
    public SceneObject? mouth;
    public SceneObject? body;
    public SceneObject? ass;
}
