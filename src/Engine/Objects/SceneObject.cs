namespace Marigold.Engine;

/// <summary>
/// Anything in a scene: a name, a place, a parent, children, and the components that make it something. Off the stage it is a
/// template: it can be read and copied, but its components never wake.
/// </summary>
public sealed partial class SceneObject(string name) : Instance
{
    private readonly List<Component> components = [];

    public string Name { get; set; } = name;
    public string Tag { get; set; } = "";

    /// <summary>One of 32 layers by which queries choose what they meet.</summary>
    public int Layer { get; set; }

    /// <summary>The stage on which it plays; null for a template.</summary>
    public Stage? Stage { get; private set; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>The names from the root down, for messages.</summary>
    public string Path => Parent is null ? Name : Parent.Path + "/" + Name;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Component component)
    {
        component.Join(this);
        components.Add(component);
        component.WakeIfDue();
        component.RefreshEnabled();
        return component;
    }

    /// <summary>The first component of this kind on the object itself, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted && !component.IsDestroyed)
            {
                return wanted;
            }
        }
        return null;
    }

    /// <summary>The same for a kind that is only known at run time.</summary>
    internal Component? Get(Type kind)
    {
        foreach (var component in components)
        {
            if (kind.IsInstanceOfType(component) && !component.IsDestroyed)
            {
                return component;
            }
        }
        return null;
    }

    internal void Remove(Component component) => components.Remove(component);

    public override string ToString() => Path;
}
