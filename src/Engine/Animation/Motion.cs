namespace Marigold.Engine;

/// <summary>
/// An animation set from the folder "motion": layers of states, each with what it does to the objects and sprites that it names.
/// All characters that move alike share one.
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

    /// <summary>The names of all states.</summary>
    public IEnumerable<string> States => Layers.SelectMany(layer => layer.States).Select(state => state.Name).Distinct();

    /// <summary>The names of the parameters in its conditions and speeds.</summary>
    public IReadOnlyList<string> Parameters { get; }

    /// <summary>The names of the objects that it moves.</summary>
    public IEnumerable<string> PartNames => Parts.Select(part => part.Name);

    /// <summary>The names of the pictures that it shows.</summary>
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
