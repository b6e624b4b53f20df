using System.Collections.Concurrent;

namespace Marigold.Engine;

/// <summary>
/// All members by which a component class refers to other objects and components, including those in nested records. Cached for
/// each class.
/// </summary>
internal sealed class LinkTable
{
    private static readonly ConcurrentDictionary<Type, LinkTable> cache = [];

    private readonly Dictionary<string, List<Link>> byName = [];
    private readonly List<Link> all = [];

    private LinkTable(Type type) => Add(type, []);

    /// <summary>The links to other components of the same object.</summary>
    public List<Link> OwnParts { get; } = [];

    public IReadOnlyList<Link> All => all;

    public static LinkTable Of(Type type) => cache.GetOrAdd(type, key => new(key));

    /// <summary>The links that a child object with this name can fill.</summary>
    public IReadOnlyList<Link> Named(string name) => byName.TryGetValue(name, out var links) ? links : [];

    private void Add(Type type, RecordMember[] path)
    {
        foreach (var member in RecordType.Of(type).Members)
        {
            if (typeof(Instance).IsAssignableFrom(member.Type))
            {
                Add(new Link(path, member));
            }
            else if (member.Type.IsClass && RecordType.IsRecord(member.Type) && path.All(outer => outer.Type != member.Type))
            {
                Add(member.Type, [.. path, member]);
            }
        }
    }

    private void Add(Link link)
    {
        all.Add(link);
        if (link.Member.OwnPart is not null)
        {
            OwnParts.Add(link);
        }
        else if (byName.TryGetValue(link.Member.Name, out var links))
        {
            links.Add(link);
        }
        else
        {
            byName.Add(link.Member.Name, [link]);
        }
    }
}

/// <summary>A member that refers to an object or a component, with the path of nested records that leads to it.</summary>
internal sealed record Link(RecordMember[] Path, RecordMember Member)
{
    public object? Get(Component component) => RecordOf(component) is { } record ? Member.Get(record) : null;

    public void Set(Component component, object value)
    {
        if (RecordOf(component) is { } record)
        {
            Member.Set(record, value);
        }
    }

    /// <summary>What the link can refer to on this object: the object itself or its component of the right type, if any.</summary>
    public Instance? Offer(SceneObject thing) => Member.Type == typeof(SceneObject) ? thing : thing.Get(Member.Type);

    public override string ToString() => string.Join('.', Path.Append(Member).Select(member => member.Name));

    private object? RecordOf(Component component)
    {
        object? record = component;
        foreach (var member in Path)
        {
            record = record is null ? null : member.Get(record);
        }
        return record;
    }
}
