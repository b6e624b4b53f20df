using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The properties that one descriptive word gives a garment.</summary>
public sealed class Manner
{
    /// <summary>Sounds for a tap on the garment. Each garment uses one of them.</summary>
    public List<Sound> Voices { get; init; } = [];

    /// <summary>Effects for a tap on the garment. Each garment uses one of them.</summary>
    public List<TemplateRef> Joys { get; init; } = [];

    public List<string> Moves { get; init; } = [];

    /// <summary>The animator's parameter for the wearer's posture, such as "isRoyal".</summary>
    public string? Posture { get; init; }

    /// <summary>The sound when the wearer is picked up.</summary>
    public Sound? Worn { get; init; }
}
