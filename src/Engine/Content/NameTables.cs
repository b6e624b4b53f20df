namespace Marigold.Engine;

/// <summary>
/// The name tables that the game registers for its numeric IDs. A table can depend on the object that is being read: children and
/// adults have different shirts.
/// </summary>
public sealed class NameTables
{
    /// <param name="record">The record whose member is read.</param>
    /// <param name="owner">The outermost object that is being read. Its ordinary members are already filled.</param>
    public delegate NameTable Choice(object record, object owner);

    private readonly Dictionary<string, NameTable> tables = [];
    private readonly Dictionary<string, Choice> choices = [];

    public void Add(string name, NameTable table) => tables.Add(name, table);

    public void Add(string name, Choice choice) => choices.Add(name, choice);

    internal bool DependsOnOwner(string? name) => name is not null && choices.ContainsKey(name);

    internal NameTable Find(string name, object record, object owner)
    {
        if (choices.TryGetValue(name, out var choice))
        {
            return choice(record, owner);
        }
        return tables.TryGetValue(name, out var table)
            ? table
            : throw new InvalidOperationException($"The game has registered no name table \"{name}\".");
    }
}
