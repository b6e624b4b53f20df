namespace Marigold.Engine;

/// <summary>
/// Something that content lets happen: "drawer.Open" is the operation Open of the object drawer, "Open" that of the object itself.
/// Only operations that the game has given a name can be written.
/// </summary>
public sealed class Callback
{
    public Component? target;
    public Action<Component>? operation;

    public void Invoke()
    {
        if (target.Exists())
        {
            operation?.Invoke(target);
        }
    }
}

/// <summary>The operations that content may call, by name.</summary>
public sealed class Operations
{
    private readonly List<(string Name, Type Kind, Action<Component> Call)> all = [];

    internal IEnumerable<string> Names => all.Select(operation => operation.Name).Distinct();

    public void Add<T>(string name, Action<T> operation) where T : Component =>
        all.Add((name, typeof(T), component => operation((T)component)));

    internal Callback? Find(string name, SceneObject thing)
    {
        foreach (var (known, kind, call) in all)
        {
            if (known == name && thing.Get(kind) is { } target)
            {
                return new Callback { target = target, operation = call };
            }
        }
        return null;
    }
}
