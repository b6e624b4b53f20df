namespace Marigold.Engine;

/// <summary>
/// How somebody or something moves, as an animator wrote it: states in layers, each with what it does to the objects and sprites
/// that it names. One motion serves everybody who moves like that.
/// </summary>
public sealed class Motion
{
    internal Motion(string name, MotionLayer[] layers, Part[] parts, string[] parameters)
    {
        Name = name;
        Layers = layers;
        Parts = parts;
        Parameters = parameters;
    }

    public string Name { get; }

    /// <summary>The states of the first layer.</summary>
    public IEnumerable<string> States => Layers[0].States.Select(state => state.Name);

    /// <summary>What its conditions ask for.</summary>
    public IReadOnlyList<string> Parameters { get; }

    /// <summary>The names of the objects that it moves.</summary>
    public IEnumerable<string> PartNames => Parts.Select(part => part.Name);

    /// <summary>The names of the drawings that it shows.</summary>
    public IEnumerable<string> PictureNames => Parts.SelectMany(part => part.Pictures).Distinct();

    internal MotionLayer[] Layers { get; }
    internal Part[] Parts { get; }

    internal int FindParameter(string name)
    {
        for (int i = 0; i < Parameters.Count; i++)
        {
            if (Parameters[i] == name)
            {
                return i;
            }
        }
        return -1;
    }
}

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
        return star < 0
            ? name == other
            : other.Length >= name.Length - 1 && other.AsSpan().StartsWith(name.AsSpan(0, star)) && other.AsSpan().EndsWith(name.AsSpan(star + 1));
    }
}

/// <summary>States of which one holds at a time. The first one is the rest from which everything starts.</summary>
internal sealed class MotionLayer
{
    private readonly MotionState[] states;

    public MotionLayer(MotionState[] states)
    {
        this.states = states;
        Slots = [.. states.SelectMany(state => state.Tracks).Select(track => track.Slot).Distinct()];
        foreach (var state in states)
        {
            state.Tracks = [.. state.Tracks.Select(track => track with { Slot = Array.IndexOf(Slots, track.Slot) })];
        }
    }

    public MotionState[] States => states;

    /// <summary>The values that its states move, as places in the puppet's list; its tracks count in this list.</summary>
    public int[] Slots { get; }

    public MotionState? Find(string name) => Array.Find(states, state => state.Name == name);

    /// <summary>The state that the parameters ask for: the first whose conditions hold, else the rest.</summary>
    public MotionState Due(float[] parameters)
    {
        foreach (var state in states)
        {
            if (state.Conditions.Length > 0 && state.After is null && state.Holds(parameters))
            {
                return state;
            }
        }
        return states[0];
    }

    /// <summary>What comes between a state and the next one, such as landing after hanging in the air.</summary>
    public MotionState? Between(MotionState left, float[] parameters)
    {
        foreach (var state in states)
        {
            if (state.After == left.Name && state.Holds(parameters))
            {
                return state;
            }
        }
        return null;
    }
}
