using System.Collections.Concurrent;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>Which messages a class of components listens to, so that nobody is told what it would ignore.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Kinds = new();

    public required bool Updates { get; init; }
    public required bool Steps { get; init; }
    public required bool HearsParentChange { get; init; }
    public required bool HearsApplication { get; init; }
    public required bool HearsVisibility { get; init; }

    public static ComponentKind Of(Type type) => Kinds.GetOrAdd(type, Read);

    private static ComponentKind Read(Type type) => new()
    {
        Updates = Overrides(type, "OnUpdate"),
        Steps = Overrides(type, "OnStep"),
        HearsParentChange = Overrides(type, "OnParentChanged"),
        HearsApplication = Overrides(type, "OnFocus") || Overrides(type, "OnPause") || Overrides(type, "OnQuit"),
        HearsVisibility = Overrides(type, "OnVisible") || Overrides(type, "OnInvisible"),
    };

    private static bool Overrides(Type type, string method)
    {
        const BindingFlags Instance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(method, Instance, [])?.DeclaringType != typeof(Component)
            && type.GetMethod(method, Instance, [typeof(bool)])?.DeclaringType != typeof(Component);
    }
}
