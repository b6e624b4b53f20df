using System.Collections;

namespace Marigold.Engine;

/// <summary>
/// Fills the public fields and settable properties of plain classes from content. Members that aren't written keep their defaults.
/// Every mistake is reported and leaves the value unchanged.
/// </summary>
public sealed partial class RecordReader
{
    internal const string Each = "each";

    private readonly Lazy<Palette> palette;

    public RecordReader(ContentFolder content)
    {
        Content = content;
        AddSimpleValues();
        AddNamed(name => Pictures?.Find(name), () => Pictures?.Paths);
        AddNamed(name => Sounds?.Find(name), () => Sounds?.Names);
        palette = new(() => new Palette(content.Read("art/palette.json"), Problems));
        Motions = new(content, palette);
        AddNamed(Motions.Find, () => Motions.Names);
    }

    public ContentFolder Content { get; }
    public Problems Problems => Content.Problems;

    /// <summary>If null, every picture name is accepted and no picture is shown.</summary>
    public PictureLibrary? Pictures { get; set; }

    /// <summary>If null, every sound name is accepted and no sound is played.</summary>
    public SoundLibrary? Sounds { get; set; }

    public MotionLibrary Motions { get; }

    /// <summary>The game's name tables, for members marked with Id or KeyedBy.</summary>
    public NameTables Names { get; } = new();

    internal Templates? Templates { get; set; }

    /// <summary>Reads a file such as "config/Food" into a new record. If there is no such file, the record has its defaults.</summary>
    public T Read<T>(string file) where T : class, new() =>
        Content.Find(file) is { IsEmpty: false } node ? Read<T>(node) : new T();

    public T Read<T>(Node node) where T : class, new()
    {
        var record = new T();
        Fill(record, node);
        return record;
    }

    /// <summary>Sets the members that the node contains, then reports required members that are still missing.</summary>
    public void Fill(object record, Node node)
    {
        var reading = new ReadingContext(record);
        FillMembers(record, node, reading);
        reading.Finish();
        CheckRequired(record, node);
    }

    /// <summary>Reads a map of named records, in the order of the file. The entry "each" holds the values they have in common.</summary>
    public IReadOnlyDictionary<string, T> ReadTable<T>(Node table) where T : class, new()
    {
        var records = new Dictionary<string, T>();
        var each = table.Find(Each);
        foreach (var (name, _, node) in table.Entries.Where(entry => entry.Key != Each))
        {
            var record = new T();
            var reading = new ReadingContext(record);
            if (each is not null)
            {
                FillMembers(record, each, reading);
            }
            if (!node.IsEmpty)
            {
                FillMembers(record, node, reading);
            }
            reading.Finish();
            CheckRequired(record, node);
            records.Add(name, record);
        }
        return records;
    }

    /// <summary>Returns false if the node can't be read as a record of this type.</summary>
    internal bool FillMembers(object record, Node node, ReadingContext reading)
    {
        var type = RecordType.Of(record.GetType());
        if (node.IsMap)
        {
            foreach (var (name, line, value) in node.Entries)
            {
                if (type.Find(name) is { } member)
                {
                    FillMember(record, member, value, reading);
                }
                else
                {
                    string hint = type.IsInItems(name) ? $" Write a list: [{{{name}: ...}}]." : Spelling.Hint(name, type.Names);
                    Problems.Add(node.File, line, $"{record.GetType().Name} has no \"{name}\".{hint}");
                }
            }
            if (record is IChecked checkable && Templates is { IsChecking: true })
            {
                reading.Defer(() => checkable.FindProblems().ToList().ForEach(problem => Problems.Add(node, problem)));
            }
            return true;
        }
        if (type.Main is null || node.IsEmpty)
        {
            Problems.Add(node, $"{record.GetType().Name} needs a map of its values here, not {node.Quoted}.");
            return false;
        }
        FillMember(record, type.Main, node, reading);
        return true;
    }

    internal void FillMember(object record, RecordMember member, Node node, ReadingContext reading)
    {
        if (node.IsEmpty)
        {
            Problems.Add(node, $"\"{member.Name}\" is empty.");
        }
        else if (member.OwnPart is not null && reading.Tree is { } tree)
        {
            tree.WriteOwnPart(record, member, node, (Component)reading.Owner);
        }
        else if (member.IsLink || Names.DependsOnOwner(member.Id?.Table) || Names.DependsOnOwner(member.KeyedBy?.Table))
        {
            reading.Defer(() => ReadMember(record, member, node, reading));
        }
        else
        {
            ReadMember(record, member, node, reading);
        }
    }

    /// <param name="reason">Takes the name of a missing member and returns a hint for the message.</param>
    internal void CheckRequired(object record, Node node, Func<string, string>? reason = null, string path = "")
    {
        var type = RecordType.Of(record.GetType());
        if (!type.NeedsCheck)
        {
            return;
        }
        foreach (var member in type.Members)
        {
            if (member.IsRequired && member.Get(record) is null or "" or ICollection { Count: 0 })
            {
                Problems.Add(node, $"{record.GetType().Name} lacks \"{path}{member.Name}\".{reason?.Invoke(member.Name)}");
            }
            else if (RecordType.IsRecord(member.Type) && member.Get(record) is { } part)
            {
                CheckRequired(part, node, reason, $"{path}{member.Name}.");
            }
        }
    }

    private void ReadMember(object record, RecordMember member, Node node, ReadingContext reading)
    {
        object? value = member.Get(record);
        if (ReaderOf(member.Type)(node, ref value, new ValueTarget(record, member, reading)))
        {
            member.Set(record, value);
        }
    }
}
