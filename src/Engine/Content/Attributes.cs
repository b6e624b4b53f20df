namespace Marigold.Engine;

/// <summary>Marks a member that content must fill. If it is still null or an empty text afterwards, that is reported.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAttribute : Attribute;

/// <summary>Marks the member that is set if content writes a single value instead of a map, as in "Detector: 45".</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MainAttribute : Attribute;

/// <summary>Marks a record whose members content writes as if they were the owner's own. Several classes can share it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InlineAttribute : Attribute;

/// <summary>An alternative name for the member in content.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class AliasAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Marks a number that content writes as a name, from an enumeration or from a <see cref="NameTable"/> of the game.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class IdAttribute : Attribute
{
    public IdAttribute(string table) => Table = table;
    public IdAttribute(Type enumeration) => Enumeration = enumeration;

    public string? Table { get; }
    public Type? Enumeration { get; }
}

/// <summary>
/// Marks a list whose indices have names, so that content can write it as a map. The names come from an enumeration or from a
/// <see cref="NameTable"/> of the game.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KeyedByAttribute : Attribute
{
    public KeyedByAttribute(string table) => Table = table;
    public KeyedByAttribute(Type enumeration) => Enumeration = enumeration;

    public string? Table { get; }
    public Type? Enumeration { get; }
}

/// <summary>Marks a method that content can call by name, as in "lamp.HandleClick". It must not have parameters.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OperationAttribute : Attribute;

/// <summary>
/// Marks a link to another component of the same object, such as a touch item, a body or a collider. A missing one is created, and
/// content writes its values instead of a name. If there are several kinds, the form of the value decides: a number makes a circle,
/// [width, height] a box.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class OwnPartAttribute(params Type[] kinds) : Attribute
{
    public IReadOnlyList<Type> Kinds => kinds;
}

/// <summary>A record that validates itself. It does so only while all content is checked, after its links have been set.</summary>
public interface IChecked
{
    /// <summary>Returns a sentence for each problem.</summary>
    IEnumerable<string> FindProblems();
}
