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

    /// <summary>What can be played by its name.</summary>
    public IEnumerable<string> States => Layers.SelectMany(layer => layer.States).Select(state => state.Name).Distinct();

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
