using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// All reflection on classes that only content names. Publishing trims unused code, but the project file excludes the engine and the
/// game from that, so everything found here during development also exists in the published game.
/// </summary>
[UnconditionalSuppressMessage("Trimming", "IL2026", Justification = Rooted)]
[UnconditionalSuppressMessage("Trimming", "IL2067", Justification = Rooted)]
[UnconditionalSuppressMessage("Trimming", "IL2070", Justification = Rooted)]
internal static class Reflected
{
    private const string Rooted = "Marigold.Desktop.csproj keeps both assemblies whole.";
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;

    public static IEnumerable<Type> TypesIn(Assembly assembly) => assembly.GetTypes();

    public static IEnumerable<FieldInfo> Fields(Type type) => type.GetFields(Public);

    public static IEnumerable<PropertyInfo> Properties(Type type) => type.GetProperties(Public);

    public static IEnumerable<MethodInfo> Methods(Type type) => type.GetMethods(Public);

    /// <summary>Finds a method by name, in the class itself or its nearest base class that has it.</summary>
    public static MethodInfo? Method(Type type, string name, Type[] parameters) =>
        type.GetMethod(name, Public | BindingFlags.NonPublic, parameters);

    public static IEnumerable<ConstructorInfo> Constructors(Type type) => type.GetConstructors();

    public static bool HasConstructor(Type type, params Type[] parameters) => type.GetConstructor(parameters) is not null;

    /// <remarks>The types of .NET itself are trimmed, so those that content needs must be listed here.</remarks>
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(List<>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(Dictionary<,>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(ValueTuple<,>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(ValueTuple<,,>))]
    public static object Make(Type type, params object?[] values) =>
        values.Length == 0 ? Activator.CreateInstance(type)! : Activator.CreateInstance(type, values)!;

    /// <summary>Creates an array or a list of this type, with the given items.</summary>
    public static IList MakeList(Type type, IList items)
    {
        if (type.IsArray)
        {
            var array = Array.CreateInstanceFromArrayType(type, items.Count);
            items.CopyTo(array, 0);
            return array;
        }
        var list = (IList)Make(type);
        foreach (object? item in items)
        {
            list.Add(item);
        }
        return list;
    }
}
