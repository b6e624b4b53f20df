/*
 * Scans the given assemblies and the engine's own once, at construction, and then answers lookups
 * by simple class name from the resulting dictionary.
 */
using System.Reflection;

namespace Marigold.Engine;

/// <summary>The component classes that content can use, by name.</summary>
internal sealed class ComponentNames
{
    private readonly Dictionary<string, Type> types = [];

    public ComponentNames(IEnumerable<Assembly> assemblies)
    {
        foreach (var type in assemblies.Append(typeof(Component).Assembly).Distinct().SelectMany(Reflected.TypesIn))
        {
            if (type.IsSubclassOf(typeof(Component)) && type is { IsAbstract: false, IsVisible: true })
            {
                // The key has no namespace and Add throws on a duplicate, so two component classes
                // with the same simple name stop construction.
                types.Add(type.Name, type);
            }
        }
    }

    public IEnumerable<string> All => types.Keys;

    public Type? Find(string name) => types.GetValueOrDefault(name);
}
