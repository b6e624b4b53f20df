using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// The members of a class that content can write: public fields, and public settable properties with their first letter in lower
/// case. Cached for each class.
/// </summary>
internal sealed class RecordType
{
    private static readonly ConcurrentDictionary<Type, RecordType> cache = [];
    private static readonly ConcurrentDictionary<Type, bool> records = [];

    private readonly Dictionary<string, RecordMember> members = [];
    private readonly Dictionary<string, RecordMember> aliases;

    private bool? needsCheck;

    private RecordType(Type type)
    {
        foreach (var field in Reflected.Fields(type).Where(field => !field.IsInitOnly))
        {
            if (field.IsDefined(typeof(InlineAttribute)))
            {
                foreach (var inner in Of(field.FieldType).Members)
                {
                    members[inner.Name] = new(
                        inner.Name, inner.Info, inner.Type,
                        owner => inner.Get(field.GetValue(owner)!), (owner, value) => inner.Set(field.GetValue(owner)!, value));
                }
                continue;
            }
            members[field.Name] = new(field.Name, field, field.FieldType, field.GetValue, field.SetValue);
        }
        foreach (var property in Reflected.Properties(type))
        {
            // Position and the like belong to the object, where content writes them.
            if (property.DeclaringType == typeof(Component))
            {
                continue;
            }
            if (property.SetMethod is { IsPublic: true } && property.GetMethod is not null && property.GetIndexParameters().Length == 0)
            {
                string name = char.ToLowerInvariant(property.Name[0]) + property.Name[1..];
                members.TryAdd(name, new(name, property, property.PropertyType, property.GetValue, property.SetValue));
            }
        }
        Members = [.. members.Values];
        Main = members.Values.FirstOrDefault(member => member.IsMain);
        aliases = members.Values.Where(member => member.Alias is not null).ToDictionary(member => member.Alias!);
    }

    public RecordMember[] Members { get; }

    /// <summary>All names that content can use for the members.</summary>
    public IEnumerable<string> Names => aliases.Keys.Concat(members.Keys);
    public RecordMember? Main { get; }

    /// <summary>Whether the class or a record nested in it has required members.</summary>
    public bool NeedsCheck => needsCheck ??= NeedsCheckBelow([]);

    public static RecordType Of(Type type) => cache.GetOrAdd(type, key => new(key));

    /// <summary>Whether content writes values of this type as a map of their members.</summary>
    public static bool IsRecord(Type type) => records.GetOrAdd(type, LooksLikeRecord);

    public RecordMember? Find(string name) => members.GetValueOrDefault(name) ?? aliases.GetValueOrDefault(name);

    /// <summary>Whether the main member is a list of records with this member, so that only the brackets of the list are missing.</summary>
    public bool IsInItems(string name) =>
        Main?.Type.GenericTypeArguments is [var item] && IsRecord(item) && Of(item).Find(name) is not null;

    private static bool LooksLikeRecord(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsAbstract && !type.IsArray && type != typeof(string)
        && !typeof(Instance).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type) && !typeof(IEnumerable).IsAssignableFrom(type)
        && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true
        && (type.IsValueType || Reflected.HasConstructor(type));

    private bool NeedsCheckBelow(HashSet<RecordType> seen) => seen.Add(this) && members.Values.Any(member =>
        member.IsRequired || (IsRecord(member.Type) && Of(member.Type).NeedsCheckBelow(seen)));
}

/// <summary>A field or property that content can write, with its attributes.</summary>
internal sealed class RecordMember(
    string name,
    MemberInfo member,
    Type type,
    Func<object?, object?> get,
    Action<object?, object?> set)
{
    public string Name => name;
    public MemberInfo Info => member;
    public Type Type => type;
    public bool IsRequired { get; } = member.IsDefined(typeof(RequiredAttribute));
    public string? Alias { get; } = member.GetCustomAttribute<AliasAttribute>()?.Name;
    public bool IsMain { get; } = member.IsDefined(typeof(MainAttribute));
    public IdAttribute? Id { get; } = member.GetCustomAttribute<IdAttribute>();
    public KeyedByAttribute? KeyedBy { get; } = member.GetCustomAttribute<KeyedByAttribute>();
    public OwnPartAttribute? OwnPart { get; } = member.GetCustomAttribute<OwnPartAttribute>();

    /// <summary>Whether its value refers to other objects, which must exist before it can be read.</summary>
    public bool IsLink { get; } = IsReference(type);

    public object? Get(object record) => get(record);

    public void Set(object record, object? value) => set(record, value);

    private static bool IsReference(Type type) =>
        typeof(Instance).IsAssignableFrom(type) || type == typeof(Callback)
        || (type.IsArray && IsReference(type.GetElementType()!)) || type.GenericTypeArguments.Any(IsReference);
}
