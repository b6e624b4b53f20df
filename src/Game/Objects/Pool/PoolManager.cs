using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

public enum StartupPoolMode
{
    WhenCreated,
    WhenStarted,
    CallManually,
}

/// <summary>A template of which some copies are made at startup.</summary>
public sealed class StartupPool
{
    [Required] public SceneObject template = null!;
    public int size;
}

/// <summary>
/// Keeps used copies of templates for the next time they are needed. Templates without a pool are spawned and recycled by the same
/// calls, but their copies are created and destroyed each time.
/// </summary>
public sealed class PoolManager : Component
{
    private static PoolManager? instance;

    public StartupPoolMode startupPoolMode;
    public List<StartupPool> startupPools = [];

    /// <summary>The unused copies of each template.</summary>
    private readonly Dictionary<SceneObject, Queue<SceneObject>> pooled = [];

    /// <summary>The copies in use, with their template.</summary>
    private readonly Dictionary<SceneObject, SceneObject> spawned = [];
    private bool startupPoolsCreated;

    /// <summary>The pool manager of a stage, created if there is none.</summary>
    public static PoolManager Instance(Stage stage)
    {
        if (!instance.Exists() || instance.Stage != stage)
        {
            instance = stage.Create("Pool").Add<PoolManager>();
        }
        return instance;
    }

    /// <summary>Creates a pool for a template, with some copies already made.</summary>
    public void CreatePool(SceneObject? template, int size)
    {
        if (template is null || !pooled.TryAdd(template, new()))
        {
            return;
        }
        for (int i = 0; i < size; i++)
        {
            var copy = Stage.CopyInactive(template, Object);
            RecycleWhenFinished(copy);
            pooled[template].Enqueue(copy);
        }
    }

    public void CreateStartupPools()
    {
        if (!startupPoolsCreated)
        {
            startupPoolsCreated = true;
            startupPools.ForEach(pool => CreatePool(pool.template, pool.size));
        }
    }

    /// <summary>Returns an unused copy, or a new one.</summary>
    public SceneObject Spawn(SceneObject template, SceneObject? parent, Vector3 position, float turn)
    {
        if (!pooled.TryGetValue(template, out var waiting))
        {
            return Make(template, parent, position, turn);
        }
        while (waiting.TryDequeue(out var copy))
        {
            // It may have been destroyed meanwhile.
            if (copy.Exists())
            {
                copy.SetParent(parent);
                copy.Position = position;
                copy.Turn = turn;
                copy.SetActive(true);
                spawned[copy] = template;
                return copy;
            }
        }
        var made = Make(template, parent, position, turn);
        spawned[made] = template;
        return made;
    }

    /// <summary>Returns a copy to its pool, or destroys it if its template has none.</summary>
    public void Recycle(SceneObject copy)
    {
        if (!spawned.Remove(copy, out var template))
        {
            copy.Destroy();
            return;
        }
        pooled[template].Enqueue(copy);
        copy.SetParent(Object);
        copy.SetActive(false);
    }

    /// <summary>The number of unused copies.</summary>
    public int CountPooled(SceneObject template) => pooled.TryGetValue(template, out var waiting) ? waiting.Count : 0;

    protected override void OnAwake()
    {
        instance = this;
        if (startupPoolMode == StartupPoolMode.WhenCreated)
        {
            CreateStartupPools();
        }
    }

    protected override void OnStart()
    {
        if (startupPoolMode == StartupPoolMode.WhenStarted)
        {
            CreateStartupPools();
        }
    }

    private SceneObject Make(SceneObject template, SceneObject? parent, Vector3 position, float turn)
    {
        var copy = Stage.Copy(template, parent, position, turn);
        RecycleWhenFinished(copy);
        return copy;
    }

    /// <summary>If the copy is an effect, recycles it automatically when it has finished.</summary>
    private void RecycleWhenFinished(SceneObject copy) =>
        copy.Get<ParticleEffect>()?.Finished.Add(effect => Recycle(effect.Object));
}
