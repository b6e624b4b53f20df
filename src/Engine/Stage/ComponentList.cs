namespace Marigold.Engine;

/// <summary>
/// Components that regularly receive a message, in the order in which they were enabled. They can be enabled and disabled while it is
/// being sent; new ones receive the next one.
/// </summary>
/// <param name="mark">The bit that marks a component as being in this list.</param>
internal sealed class ComponentList(int mark)
{
    private readonly List<Component> members = [];

    public void Add(Component component)
    {
        // A component that was disabled and enabled again since the last message is still in its old place.
        if ((component.ListMarks & mark) == 0)
        {
            component.ListMarks |= mark;
            members.Add(component);
        }
    }

    /// <summary>Removes disabled components without waiting for the next message.</summary>
    public void Sweep()
    {
        foreach (var member in members.Where(member => !member.IsEnabled))
        {
            member.ListMarks &= ~mark;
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
                member.ListMarks &= ~mark;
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
