namespace Marigold.Engine;

/// <summary>Counts more than order and depth: a group in focus, such as a touched item, is drawn in front of all others.</summary>
public enum SortingLayer
{
    Default,
    Focus,
}

/// <summary>
/// Draws everything below its object together, so that nothing else comes in between. Groups can be nested: a character is a group, and
/// so is the hat on their head.
/// </summary>
public sealed class SortingGroup : Drawable
{
    private readonly List<Drawable> members = [];

    public SortingLayer layer;

    /// <summary>The box that the group is clipped to, in the object's local space.</summary>
    public Box? clip;

    internal bool IsEmpty => members.Count == 0;

    internal override SortingLayer Layer => layer;

    internal void Add(Drawable member) => members.Add(member);

    internal void Remove(Drawable member) => members.Remove(member);

    /// <summary>Sorts from back to front. Uses an insertion sort, as the order hardly changes between two frames.</summary>
    internal static void Sort(List<Drawable> members)
    {
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            member.ReadDepth();
            int index = i;
            while (index > 0 && DrawingOrder.IsBehind(member, members[index - 1]))
            {
                members[index] = members[index - 1];
                index--;
            }
            members[index] = member;
        }
    }

    internal override void Draw(in DrawingPass pass)
    {
        if (clip is not { } ownClip)
        {
            DrawMembers(pass);
            return;
        }
        var before = pass.List.Clip;
        var clipInView = pass.ToView(ownClip, Object.ToWorld);
        pass.List.Clip = clipInView.Intersect(before ?? DrawingPass.WholeView);
        DrawMembers(pass);
        pass.List.Clip = before;
    }

    private void DrawMembers(in DrawingPass pass)
    {
        Sort(members);
        foreach (var member in members)
        {
            member.Draw(pass);
        }
    }
}
