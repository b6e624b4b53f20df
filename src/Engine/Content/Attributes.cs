namespace Marigold.Engine;

/// <summary>Content must fill this: a text, a list, a record or a reference that is still missing afterwards is reported.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class RequiredAttribute : Attribute;

/// <summary>The member that a value takes which is written in place of the whole record: "Detector: 45".</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class MainAttribute : Attribute;

/// <summary>What content writes into this record stands among the owner's own members: several classes share it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class InlineAttribute : Attribute;

/// <summary>Another name by which content may write it.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class WrittenAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>A number that content writes as a name, from an enumeration or from a table that the game names.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class IdAttribute : Attribute
{
    public IdAttribute(string table) => Table = table;
    public IdAttribute(Type enumeration) => Enumeration = enumeration;

    public string? Table { get; }
    public Type? Enumeration { get; }
}

/// <summary>A list whose places have names, so that content writes a map: from an enumeration or from a table that the game names.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class KeyedByAttribute : Attribute
{
    public KeyedByAttribute(string table) => Table = table;
    public KeyedByAttribute(Type enumeration) => Enumeration = enumeration;

    public string? Table { get; }
    public Type? Enumeration { get; }
}

/// <summary>Content may let this happen by its name: "lamp.HandleClick". It takes nothing.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class OperationAttribute : Attribute;

/// <summary>
/// A part that stands on the component's own object: a touch item, a body, a collider. It is found there, or made when it is
/// missing, and content writes its values instead of a name. Of several kinds the written value chooses: a number makes a circle,
/// [width, height] a box.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class OwnPartAttribute(params Type[] kinds) : Attribute
{
    public IReadOnlyList<Type> Kinds => kinds;
}

/// <summary>A record that knows what would make it useless. It is asked while all content is checked, when its links are there.</summary>
public interface IChecked
{
    /// <summary>Sentences about what is wrong.</summary>
    IEnumerable<string> FindSlips();
}
