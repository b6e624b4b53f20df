using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Extension methods with which the game copies templates and returns the copies.</summary>
public static class PoolShortcuts
{
    public static SceneObject SpawnFromPool(this Stage stage, SceneObject template, SceneObject? parent, Vector3 position, float turn) =>
        PoolManager.Instance(stage).Spawn(template, parent, position, turn);

    /// <summary>Copies the template of a component, and returns the same component of the copy.</summary>
    public static T SpawnFromPool<T>(this Stage stage, T template, SceneObject? parent, Vector3 position, float turn) where T : Component =>
        stage.SpawnFromPool(template.Object, parent, position, turn).Get<T>()!;

    public static void ReturnToPool(this SceneObject copy) => PoolManager.Instance(copy.Stage!).Recycle(copy);

    public static void ReturnToPool(this Component component) => component.Object.ReturnToPool();
}
