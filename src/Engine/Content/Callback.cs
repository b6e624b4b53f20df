using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// A method call written in content: "drawer.Open" calls the operation Open of the object "drawer", "Open" that of the object itself.
/// </summary>
public sealed class Callback
{
    public Component? target;
    public MethodInfo? operation;

    public void Invoke()
    {
        if (target.Exists())
        {
            operation?.Invoke(target, null);
        }
    }

    /// <summary>Finds the object's operation with this name, or returns null.</summary>
    internal static Callback? Find(string name, SceneObject thing)
    {
        foreach (var component in thing.Components)
        {
            if (OperationsOf(component).FirstOrDefault(operation => operation.Name == name) is { } found)
            {
                return new() { target = component, operation = found };
            }
        }
        return null;
    }

    internal static IEnumerable<string> NamesFor(SceneObject thing) => thing.Components.SelectMany(OperationsOf).Select(operation => operation.Name);

    private static IEnumerable<MethodInfo> OperationsOf(Component component) =>
        Reflected.Methods(component.GetType()).Where(method => method.IsDefined(typeof(OperationAttribute)) && method.GetParameters().Length == 0);
}
