namespace Marigold.Engine;

/// <summary>The point of a part that stays fixed when the part is scaled.</summary>
internal enum Anchor
{
    /// <summary>The object's origin, usually a joint.</summary>
    Joint,

    /// <summary>The centre of its picture.</summary>
    Middle,

    /// <summary>The middle of its picture's lower edge.</summary>
    Foot,
}

/// <summary>An object that a motion moves, or whose sprite it changes. A * in the name stands for any text.</summary>
internal sealed class Part(string name)
{
    /// <summary>Stands for the animator's own object, whatever its name is.</summary>
    public const string Self = "self";

    public string Name => name;
    public bool HasPose { get; set; }
    public bool HasLook { get; set; }
    public Anchor Anchor { get; set; }

    /// <summary>The names of the pictures that the motion shows on it.</summary>
    public HashSet<string> Pictures { get; } = [];

    public bool Matches(string other)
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
