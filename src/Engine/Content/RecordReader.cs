namespace Marigold.Engine;

/// <summary>
/// Fills plain classes from content. A key is the name of a public field or settable property; what isn't
/// written keeps the value the class gives it. Every slip is reported and leaves the value as it was.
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

    /// <summary>Without pictures every name of one is accepted, and shows nothing.</summary>
    public PictureLibrary? Pictures { get; set; }

    /// <summary>The same for sounds.</summary>
    public SoundLibrary? Sounds { get; set; }

    public MotionLibrary Motions { get; }

    /// <summary>The names of the game's numbered things, for members marked with Id or KeyedBy.</summary>
    public NameTables Names { get; } = new();

    internal Templates? Templates { get; set; }

    /// <summary>Reads a file such as "config/Food" into a new record; without the file the record is as constructed.</summary>
    public T Read<T>(string file) where T : class, new() =>
        Content.Find(file) is { IsEmpty: false } node ? Read<T>(node) : new T();

    public T Read<T>(Node node) where T : class, new()
    {
        var record = new T();
        Fill(record, node);
        return record;
    }

    /// <summary>Writes what the node says over the record and reports what the record still lacks.</summary>
    public void Fill(object record, Node node)
    {
        var reading = new Reading(record);
        FillMembers(record, node, reading);
        reading.Finish();
        CheckRequired(record, node, "");
    }

    /// <summary>Reads a map of named records in written order. The entry "each" holds what they have in common.</summary>
    public IReadOnlyDictionary<string, T> ReadTable<T>(Node table) where T : class, new()
    {
        var records = new Dictionary<string, T>();
        var each = table.Find(Each);
        foreach (var (name, _, node) in table.Entries.Where(entry => entry.Key != Each))
        {
            var record = new T();
            var reading = new Reading(record);
            FillTwice(record, each, node, reading);
            reading.Finish();
            CheckRequired(record, node, "");
            records.Add(name, record);
        }
        return records;
    }

    /// <summary>Returns false when the node says nothing that fits the record.</summary>
    internal bool FillMembers(object record, Node node, Reading reading)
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
                    string hint = Spelling.Hint(name, type.Members.Select(known => known.Name));
                    Problems.Add(node.File, line, $"{record.GetType().Name} has no \"{name}\".{hint}");
                }
            }
            if (record is IChecked checkable && Templates is { IsChecking: true })
            {
                reading.Later(() => checkable.FindSlips().ToList().ForEach(slip => Problems.Add(node, slip)));
            }
            return true;
        }
        if (type.Main is null || node.IsEmpty)
        {
            Problems.Add(node, $"{record.GetType().Name} needs a map of its values here, not {Quote(node)}.");
            return false;
        }
        FillMember(record, type.Main, node, reading);
        return true;
    }

    internal void FillMember(object record, RecordMember member, Node node, Reading reading)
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
            reading.Later(() => ReadMember(record, member, node, reading));
        }
        else
        {
            ReadMember(record, member, node, reading);
        }
    }

    /// <param name="reason">Says of a member's name why it may be missing.</param>
    internal void CheckRequired(object record, Node node, string path, Func<string, string>? reason = null)
    {
        var type = RecordType.Of(record.GetType());
        if (!type.NeedsCheck)
        {
            return;
        }
        foreach (var member in type.Members)
        {
            if (member.IsRequired && member.Get(record) is null or "")
            {
                Problems.Add(node, $"{record.GetType().Name} lacks \"{path}{member.Name}\".{reason?.Invoke(member.Name)}");
            }
            else if (RecordType.IsRecord(member.Type) && member.Get(record) is { } part)
            {
                CheckRequired(part, node, $"{path}{member.Name}.", reason);
            }
        }
    }

    private void FillTwice(object record, Node? each, Node own, Reading reading)
    {
        if (each is not null)
        {
            FillMembers(record, each, reading);
        }
        if (!own.IsEmpty)
        {
            FillMembers(record, own, reading);
        }
    }

    private void ReadMember(object record, RecordMember member, Node node, Reading reading)
    {
        object? value = member.Get(record);
        if (ReaderOf(member.Type)(node, ref value, new Place(record, member, reading)))
        {
            member.Set(record, value);
        }
    }

    private static string Quote(Node node) => node.Text is null ? node.ToString() : $"\"{node.Text}\"";
}
