namespace Marigold.Engine;

/// <summary>The reading of one outermost object, with the values that have to wait until the rest of it is known.</summary>
internal sealed class Reading(object owner, TreeBuilder? tree = null)
{
    private List<Action>? later;

    public object Owner => owner;

    /// <summary>The objects among which the owner stands, if it is a component.</summary>
    public TreeBuilder? Tree => tree;

    public void Later(Action action) => (later ??= []).Add(action);

    public void Finish()
    {
        for (int i = 0; i < later?.Count; i++)
        {
            later[i]();
        }
        later = null;
    }
}

/// <summary>Where a value goes: a member of a record, itself a part of what is being read.</summary>
internal readonly record struct Place(object Record, RecordMember Member, Reading Reading);
