using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// All looks into classes whose names only content knows. The published game is translated as a whole and would lose what no code
/// calls, but its project roots engine and game: so whatever is found here while it is built is there when it is played.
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

    /// <summary>The method of this name, as the class or the nearest one above it has it.</summary>
    public static MethodInfo? Method(Type type, string name, Type[] parameters) =>
        type.GetMethod(name, Public | BindingFlags.NonPublic, parameters);

    public static IEnumerable<ConstructorInfo> Constructors(Type type) => type.GetConstructors();

    public static bool CanBeMadeOf(Type type, params Type[] parameters) => type.GetConstructor(parameters) is not null;

    /// <remarks>What content makes of .NET's own types isn't rooted and has to be named here.</remarks>
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(List<>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(Dictionary<,>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(ValueTuple<,>))]
    [DynamicDependency(DynamicallyAccessedMemberTypes.PublicConstructors, typeof(ValueTuple<,,>))]
    public static object Make(Type type, params object?[] values) =>
        values.Length == 0 ? Activator.CreateInstance(type)! : Activator.CreateInstance(type, values)!;

    /// <param name="type">The type of the array, not of what is in it.</param>
    public static Array MakeArray(Type type, int length) => Array.CreateInstanceFromArrayType(type, length);
}
