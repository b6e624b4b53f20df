namespace Marigold.Engine;

/// <summary>The point of a part that keeps its place when it grows or shrinks.</summary>
internal enum Anchor
{
    /// <summary>Its own point, such as a joint.</summary>
    Joint,

    /// <summary>The middle of its picture.</summary>
    Middle,

    /// <summary>Where its picture stands.</summary>
    Foot,
}

/// <summary>An object that a motion moves, or whose sprite it changes; a * in the name stands for anything.</summary>
internal sealed class Part(string name)
{
    /// <summary>The name of the animator's own object, whatever it is called.</summary>
    public const string Self = "self";

    public string Name => name;
    public bool HasPose { get; set; }
    public bool HasLook { get; set; }
    public Anchor Anchor { get; set; }

    /// <summary>The drawings that are shown on it.</summary>
    public HashSet<string> Pictures { get; } = [];

    public bool Means(string other)
    {
        int star = name.IndexOf('*');
        if (star < 0)
        {
            return name == other;
        }
        var start = name.AsSpan(0, star);
        var end = name.AsSpan(star + 1);
        return other.Length >= start.Length + end.Length && other.AsSpan().StartsWith(start) && other.AsSpan().EndsWith(end);
    }
}
