namespace Marigold.Engine;

/// <summary>
/// A node of a scene, with a name, a placement, children, and the components that give it a look and a behaviour. An object that isn't on
/// a stage is a template: it can be read and copied, but its components never wake.
/// </summary>
public sealed partial class SceneObject(string name) : Instance
{
    private readonly List<Component> components = [];

    public string Name { get; set; } = name;
    public string Tag { get; set; } = "";

    /// <summary>The layer, from 0 to 31, by which physics queries filter.</summary>
    public int Layer { get; set; }

    /// <summary>The stage that it is on; null for a template.</summary>
    public Stage? Stage { get; private set; }

    public IReadOnlyList<Component> Components => components;

    /// <summary>The names from the root down to this object, for log messages.</summary>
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

    /// <summary>Finds the first component of this type on the object itself.</summary>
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

    /// <summary>Finds the first component of a type that is only known at run time.</summary>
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
