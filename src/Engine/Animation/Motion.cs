namespace Marigold.Engine;

/// <summary>
/// An animation set from the folder "motion": layers of states, each with what it does to the objects and sprites that it names.
/// All characters that move alike share one.
/// </summary>
public sealed class Motion
{
    private readonly string[] parameters;

    internal Motion(string name, MotionLayer[] layers, Part[] parts, string[] parameters)
    {
        Name = name;
        Layers = layers;
        Parts = parts;
        this.parameters = parameters;
    }

    public string Name { get; }

    /// <summary>The names of all states.</summary>
    public IEnumerable<string> States => Layers.SelectMany(layer => layer.States).Select(state => state.Name).Distinct();

    /// <summary>The names of the parameters in its conditions and speeds.</summary>
    public IReadOnlyList<string> Parameters => parameters;

    /// <summary>The names of the objects that it moves.</summary>
    public IEnumerable<string> PartNames => Parts.Select(part => part.Name);

    /// <summary>The names of the pictures that it shows.</summary>
    public IEnumerable<string> PictureNames => Parts.SelectMany(part => part.Pictures).Distinct();

    internal MotionLayer[] Layers { get; }
    internal Part[] Parts { get; }

    /// <summary>Returns the index of a parameter, or -1 if the motion doesn't have it.</summary>
    internal int FindParameter(string name) => Array.IndexOf(parameters, name);
}
