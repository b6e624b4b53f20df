using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Marigold.Engine;

/// <summary>
/// What content can write into a class: its public fields under their own names and its public settable
/// properties with a small first letter. Found out once a class.
/// </summary>
internal sealed class RecordType
{
    private static readonly ConcurrentDictionary<Type, RecordType> known = [];

    private static readonly ConcurrentDictionary<Type, bool> records = [];

    private readonly Dictionary<string, RecordMember> members = [];
    private readonly Dictionary<string, RecordMember> otherNames = [];

    private bool? needsCheck;

    private readonly Type type;

    private RecordType(Type type)
    {
        this.type = type;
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
            // Position and the like belong to the object; content writes them there.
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
        Main = members.Values.FirstOrDefault(member => member.IsMain);
        foreach (var member in members.Values.Where(member => member.OtherName is not null))
        {
            otherNames.Add(member.OtherName!, member);
        }
    }

    public IReadOnlyCollection<RecordMember> Members => members.Values;
    public RecordMember? Main { get; }

    /// <summary>Whether content must fill something in it, or in a record inside it.</summary>
    public bool NeedsCheck => needsCheck ??= NeedsCheckBelow([]);

    public static RecordType Of(Type type) => known.GetOrAdd(type, unknown => new(unknown));

    /// <summary>Whether content writes such a value member by member.</summary>
    public static bool IsRecord(Type type) => records.GetOrAdd(type, LooksLikeRecord);

    private static bool LooksLikeRecord(Type type) =>
        !type.IsPrimitive && !type.IsEnum && !type.IsAbstract && !type.IsArray && type != typeof(string)
        && !typeof(Instance).IsAssignableFrom(type) && !typeof(Delegate).IsAssignableFrom(type) && !typeof(IEnumerable).IsAssignableFrom(type)
        && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true
        && (type.IsValueType || Reflected.CanBeMadeOf(type));

    /// <summary>Makes a new one with the values its class gives it.</summary>
    public object Make() => Reflected.Make(type);

    public RecordMember? Find(string name) => members.GetValueOrDefault(name) ?? otherNames.GetValueOrDefault(name);

    private bool NeedsCheckBelow(HashSet<RecordType> seen) => seen.Add(this) && members.Values.Any(member =>
        member.IsRequired || (IsRecord(member.Type) && Of(member.Type).NeedsCheckBelow(seen)));
}

/// <summary>A field or property that content can write, with what its attributes say.</summary>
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
    public string? OtherName { get; } = member.GetCustomAttribute<WrittenAttribute>()?.Name;
    public bool IsMain { get; } = member.IsDefined(typeof(MainAttribute));
    public IdAttribute? Id { get; } = member.GetCustomAttribute<IdAttribute>();
    public KeyedByAttribute? KeyedBy { get; } = member.GetCustomAttribute<KeyedByAttribute>();
    public OwnPartAttribute? OwnPart { get; } = member.GetCustomAttribute<OwnPartAttribute>();

    /// <summary>Whether it names other objects, which must all be there first.</summary>
    public bool IsLink { get; } = Mentions(type);

    public object? Get(object record) => get(record);

    public void Set(object record, object? value) => set(record, value);

    private static bool Mentions(Type type) =>
        typeof(Instance).IsAssignableFrom(type) || type == typeof(Callback)
        || (type.IsArray && Mentions(type.GetElementType()!)) || type.GenericTypeArguments.Any(Mentions);
}
