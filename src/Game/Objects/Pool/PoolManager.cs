using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

public enum StartupPoolMode
{
    WhenCreated,
    WhenStarted,
    CallManually,
}

/// <summary>A template of which some copies wait from the start.</summary>
public sealed class StartupPool
{
    [Required] public SceneObject template = null!;
    public int size;
}

/// <summary>
/// Keeps copies of templates for the next time they are needed. Templates without a pool work the same way for everybody: their
/// copies are made anew and destroyed.
/// </summary>
public sealed class PoolManager : Component
{
    private static PoolManager? instance;

    public StartupPoolMode startupPoolMode;
    public List<StartupPool> startupPools = [];

    /// <summary>The copies that wait, by their template.</summary>
    private readonly Dictionary<SceneObject, Queue<SceneObject>> pooled = [];

    /// <summary>The copies that are out, with their template.</summary>
    private readonly Dictionary<SceneObject, SceneObject> spawned = [];
    private bool startupPoolsCreated;

    /// <summary>The pool of a stage; it is made when there is none.</summary>
    public static PoolManager Instance(Stage stage)
    {
        if (!instance.Exists() || instance.Stage != stage)
        {
            instance = stage.Create("Pool").Add<PoolManager>();
        }
        return instance;
    }

    /// <summary>Lets copies of a template be kept, some of them made at once.</summary>
    public void CreatePool(SceneObject? template, int size)
    {
        if (template is null || !pooled.TryAdd(template, new()))
        {
            return;
        }
        for (int i = 0; i < size; i++)
        {
            var copy = Stage.CopyAsleep(template, Object);
            TakeBackWhenFinished(copy);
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

    /// <summary>Hands out a copy that waited, or a new one.</summary>
    public SceneObject Spawn(SceneObject template, SceneObject? parent, Vector3 position, float turn)
    {
        if (!pooled.TryGetValue(template, out var waiting))
        {
            return Make(template, parent, position, turn);
        }
        while (waiting.TryDequeue(out var copy))
        {
            // Somebody may have destroyed it while it waited.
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

    /// <summary>Takes a copy back to wait for the next time; one of a template without a pool is destroyed.</summary>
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

    /// <summary>How many copies wait.</summary>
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
        TakeBackWhenFinished(copy);
        return copy;
    }

    /// <summary>Nobody waits for the end of an effect that was only to be seen for a moment.</summary>
    private void TakeBackWhenFinished(SceneObject copy) =>
        copy.Get<ParticleEffect>()?.Finished.Add(effect => Recycle(effect.Object));
}
