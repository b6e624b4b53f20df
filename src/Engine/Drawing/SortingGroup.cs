namespace Marigold.Engine;

/// <summary>Comes before the order and the depth: what is in focus, such as a touched thing, is drawn over all else.</summary>
public enum SortingLayer
{
    Default,
    Focus,
}

/// <summary>
/// Draws everything below its object together, as one thing among others. Groups nest: a person is a group, and so is the hat on her
/// head.
/// </summary>
public sealed class SortingGroup : Drawable
{
    private readonly List<Drawable> members = [];

    public SortingLayer layer;

    /// <summary>Nothing of the group shows outside of this part of the object's own space.</summary>
    public Box? clip;

    internal bool IsEmpty => members.Count == 0;

    internal override SortingLayer Layer => layer;

    internal void Add(Drawable member) => members.Add(member);

    internal void Remove(Drawable member) => members.Remove(member);

    /// <summary>From back to front. The order hardly changes from frame to frame, so that putting it right costs little.</summary>
    internal static void Sort(List<Drawable> members)
    {
        for (int i = 0; i < members.Count; i++)
        {
            var member = members[i];
            member.ReadDepth();
            int place = i;
            while (place > 0 && DrawingOrder.IsBehind(member, members[place - 1]))
            {
                members[place] = members[place - 1];
                place--;
            }
            members[place] = member;
        }
    }

    internal override void Draw(in DrawingPass pass)
    {
        if (clip is not { } own)
        {
            DrawMembers(pass);
            return;
        }
        var before = pass.List.Clip;
        var here = pass.InView(own, Object.ToWorld);
        pass.List.Clip = here.Within(before ?? DrawingPass.Everything);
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
