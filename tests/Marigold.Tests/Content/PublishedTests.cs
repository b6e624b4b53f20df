/*
 * Compares two sets of generic .NET types by reflection: those that the settable public members of
 * the engine and the game can hold, and those that the engine's Reflected.Make keeps through its
 * attributes. The test fails with the member's place if a type of the first set isn't in the
 * second.
 */
using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using Marigold.Engine;
using Marigold.Game;

namespace Marigold.Tests;

public class PublishedTests
{
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance;

    /// <summary>Trimming removes generic .NET types that only content creates, unless they are named explicitly.</summary>
    [Fact]
    public void Types_that_content_creates_survive_trimming()
    {
        // Type and method are looked up by their names as text, so renaming either one breaks this
        // test only when it runs.
        var kept = typeof(Component).Assembly.GetType("Marigold.Engine.Reflected")!.GetMethod("Make")!
            .GetCustomAttributes<DynamicDependencyAttribute>()
            .Select(named => named.Type)
            .ToHashSet();
        // A member of type Dictionary<string, List<int>> yields Dictionary<,> and List<>. Nullable
        // itself is left out, but its argument is still examined.
        var members =
            from type in typeof(Component).Assembly.GetTypes().Concat(typeof(GameTemplates).Assembly.GetTypes())
            where type.IsVisible && !type.ContainsGenericParameters
            from member in type.GetFields(Public).Where(field => !field.IsInitOnly).Select(field => (field.Name, Type: field.FieldType))
                .Concat(type.GetProperties(Public).Where(property => property.SetMethod?.IsPublic == true).Select(property => (property.Name, Type: property.PropertyType)))
            from made in Parts(member.Type)
            where made.IsGenericType && made.Namespace!.StartsWith("System") && !made.IsAbstract
                && !made.IsSubclassOf(typeof(Delegate)) && made.GetGenericTypeDefinition() != typeof(Nullable<>)
            select (Place: $"{type.Name}.{member.Name}", Made: made.GetGenericTypeDefinition());
        // Without this, a query that finds nothing would let the next check pass.
        Assert.NotEmpty(members);
        Assert.DoesNotContain(members, member => !kept.Contains(member.Made));
    }

    /// <summary>The type, its element type and its type arguments, recursively.</summary>
    private static IEnumerable<Type> Parts(Type type) =>
        (type.HasElementType ? [type.GetElementType()!] : type.GenericTypeArguments).SelectMany(Parts).Prepend(type);
}
