using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What one word says about a garment.</summary>
public sealed class Manner
{
    /// <summary>What it says when it is tapped: each garment one of these.</summary>
    public List<Sound> Voices { get; init; } = [];

    /// <summary>What comes out of it then.</summary>
    public List<TemplateRef> Joys { get; init; } = [];

    public List<string> Moves { get; init; } = [];

    /// <summary>How its wearer holds herself, as her motions know it: "isRoyal".</summary>
    public string? Posture { get; init; }

    /// <summary>What is heard when its wearer is picked up.</summary>
    public Sound? Worn { get; init; }
}
