namespace Marigold.Engine;

/// <summary>A scene as it was read, not yet on the stage.</summary>
/// <param name="Roots">Its objects without a parent, in written order.</param>
/// <param name="First">The object that wakes before everything else.</param>
public sealed record Scene(IReadOnlyList<SceneObject> Roots, SceneObject? First = null);

/// <summary>A scene on its way to the stage.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }
}

/// <summary>Reads scenes in the background and puts them in place of the one that plays.</summary>
public sealed class SceneLoader(Stage stage)
{
    private SceneLoad? load;
    private Task<Scene>? reading;
    private (string Name, Task<Scene> Reading)? ahead;

    /// <summary>How a scene is read by its name. It runs beside the game and must not touch the stage.</summary>
    public Func<string, Scene> Read { get; set; } = name => throw new InvalidOperationException($"nobody knows the scene {name}");

    /// <summary>The scene that plays.</summary>
    public string? Current { get; private set; }

    /// <summary>Frames wait for files, so that the same play always takes the same frames.</summary>
    public bool WaitsForFiles { get; set; }

    /// <summary>Begins to read what will be loaded soon.</summary>
    public void ReadAhead(string name) => ahead = (name, Task.Run(() => Read(name)));

    /// <summary>Begins to load; a scene that is already loading gives way. The change happens between two frames.</summary>
    public SceneLoad Load(string name)
    {
        load = new(name);
        reading = ahead?.Name == name ? ahead.Value.Reading : Task.Run(() => Read(name));
        ahead = null; // a scene plays only once
        return load;
    }

    internal void Advance()
    {
        if (load is null || reading is null)
        {
            return;
        }
        if (WaitsForFiles)
        {
            Task.WaitAny(reading);
        }
        if (!reading.IsCompleted)
        {
            load.Progress += (0.9f - load.Progress) * 0.1f;
            return;
        }
        Finish(load, reading);
    }

    private void Finish(SceneLoad finished, Task<Scene> read)
    {
        // First, since the new scene may at once load another one.
        load = null;
        reading = null;
        if (read.IsFaulted)
        {
            Log.Error($"scene {finished.Name}", read.Exception!.InnerException!);
            return;
        }
        stage.Clear();
        Current = finished.Name;
        stage.Begin(read.Result);
        finished.Progress = 1;
    }
}
