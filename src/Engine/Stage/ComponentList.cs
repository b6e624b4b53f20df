namespace Marigold.Engine;

/// <summary>
/// Components that are told something again and again, in the order they were enabled. They may come and go meanwhile; newcomers wait
/// for the next time.
/// </summary>
/// <param name="mark">A bit of its own, by which a component knows that it already stands in this list.</param>
internal sealed class ComponentList(int mark)
{
    private readonly List<Component> members = [];

    public void Add(Component component)
    {
        // One that was disabled and enabled again since the last time is still in its old place.
        if ((component.Marks & mark) == 0)
        {
            component.Marks |= mark;
            members.Add(component);
        }
    }

    /// <summary>Lets go of those that have left since the last time, which may be long ago.</summary>
    public void Sweep()
    {
        foreach (var member in members.Where(member => !member.IsEnabled))
        {
            member.Marks &= ~mark;
        }
        members.RemoveAll(member => !member.IsEnabled);
    }

    public void Send(Message message)
    {
        int count = members.Count;
        int kept = 0;
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            if (!member.IsEnabled)
            {
                member.Marks &= ~mark;
                continue;
            }
            if (i < count)
            {
                member.Send(message);
            }
            members[kept++] = member;
        }
        members.RemoveRange(kept, members.Count - kept);
    }
}
