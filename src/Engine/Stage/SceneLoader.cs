namespace Marigold.Engine;

/// <summary>A scene that has been read, but isn't on the stage yet.</summary>
/// <param name="Roots">The objects without a parent, in written order.</param>
/// <param name="First">The object whose components wake before all others.</param>
public sealed record Scene(IReadOnlyList<SceneObject> Roots, SceneObject? First = null);

/// <summary>A scene that is being loaded.</summary>
public sealed class SceneLoad(string name)
{
    public string Name { get; } = name;

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; internal set; }
}

/// <summary>Reads scenes in the background, and replaces the current one when they are ready.</summary>
public sealed class SceneLoader(Stage stage)
{
    private SceneLoad? load;
    private Task<Scene>? reading;
    private (string Name, Task<Scene> Reading)? prepared;

    /// <summary>Reads a scene by its name. It runs on another thread, and must not touch the stage.</summary>
    public Func<string, Scene> Read { get; set; } = name => throw new InvalidOperationException($"{nameof(SceneLoader)}.{nameof(Read)} isn't set, so the scene {name} can't be read");

    /// <summary>The name of the current scene.</summary>
    public string? Current { get; private set; }

    /// <summary>Whether a frame waits for the scene that is being read, so that loading always takes the same number of frames.</summary>
    public bool WaitsForFiles { get; set; }

    /// <summary>Starts to read a scene that will be loaded soon.</summary>
    public void ReadAhead(string name) => prepared = (name, Task.Run(() => Read(name)));

    /// <summary>Starts to load a scene, and drops any other that is still loading. The current scene plays on until it is ready.</summary>
    public SceneLoad Load(string name)
    {
        load = new(name);
        reading = prepared?.Name == name ? prepared.Value.Reading : Task.Run(() => Read(name));
        prepared = null; // its objects can only be used once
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
        // Done first, since the new scene may load another one at once.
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
