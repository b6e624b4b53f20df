namespace Marigold.Engine;

/// <summary>The reading of one outermost object, with the actions that must wait until the rest of it has been read.</summary>
internal sealed class ReadingContext(object owner, TreeBuilder? tree = null)
{
    private List<Action>? later;

    public object Owner => owner;

    /// <summary>The builder of the object tree that contains the owner, if the owner is a component.</summary>
    public TreeBuilder? Tree => tree;

    public void Defer(Action action) => (later ??= []).Add(action);

    public void Finish()
    {
        for (int i = 0; i < later?.Count; i++)
        {
            later[i]();
        }
        later = null;
    }
}

/// <summary>The member that a value is read for, and its record, which may be nested in the reading's owner.</summary>
internal readonly record struct ValueTarget(object Record, RecordMember Member, ReadingContext Reading)
{
    /// <summary>The member's name as content usually writes it.</summary>
    public string Name => Member.Alias ?? Member.Name;
}
