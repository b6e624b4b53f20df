namespace Marigold.Engine;

/// <summary>A scene that has been read, but isn't on the stage yet.</summary>
/// <param name="Roots">The objects without a parent, in written order.</param>
/// <param name="First">The object whose components wake before all others.</param>
public sealed record Scene(IReadOnlyList<SceneObject> Roots, SceneObject? First = null);

/// <summary>Reads scenes in the background, and replaces the current one when they are ready.</summary>
public sealed class SceneLoader(Stage stage)
{
    private (string Name, Task<Scene> Reading)? loading;
    private (string Name, Task<Scene> Reading)? prepared;

    /// <summary>Reads a scene by its name. It runs on another thread, and must not touch the stage.</summary>
    public Func<string, Scene> Read { get; set; } = _ => throw new InvalidOperationException($"{nameof(SceneLoader)}.{nameof(Read)} isn't set");

    /// <summary>The name of the current scene.</summary>
    public string? Current { get; private set; }

    /// <summary>Whether a frame waits for the scene that is being read, so that loading always takes the same number of frames.</summary>
    public bool WaitsForFiles { get; set; }

    /// <summary>Starts to read a scene that will be loaded soon.</summary>
    public void ReadAhead(string name) => prepared = (name, Task.Run(() => Read(name)));

    /// <summary>Starts to load a scene, and drops any other that is still loading. The current scene plays on until it is ready.</summary>
    public void Load(string name)
    {
        loading = prepared?.Name == name ? prepared : (name, Task.Run(() => Read(name)));
        prepared = null; // its objects can only be used once
    }

    /// <summary>Replaces the scene if the new one is ready. Throws if that can't be read, since the game can't go on without it.</summary>
    internal void Advance()
    {
        if (loading is not var (name, reading) || !(reading.IsCompleted || WaitsForFiles))
        {
            return;
        }
        loading = null; // before the new scene begins, as it may load another one at once
        var scene = reading.GetAwaiter().GetResult();
        stage.Clear();
        Current = name;
        stage.Begin(scene);
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false); // reading a scene leaves 10 MB of garbage behind
    }
}
