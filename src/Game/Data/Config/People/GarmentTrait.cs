using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The properties that one descriptive word gives a garment.</summary>
public sealed class GarmentTrait
{
    /// <summary>Sounds for a tap on the garment. Each garment uses one of them.</summary>
    public List<Sound> TapSounds { get; init; } = [];

    /// <summary>Effects for a tap on the garment. Each garment uses one of them.</summary>
    public List<TemplateRef> TapEffects { get; init; } = [];

    /// <summary>Animations for a tap on the garment, a different one each time.</summary>
    public List<string> TapAnimations { get; init; } = [];

    /// <summary>The animator's parameter for the wearer's posture, such as "isRoyal".</summary>
    public string? Posture { get; init; }

    /// <summary>The sound when the wearer is picked up.</summary>
    public Sound? PickUpSound { get; init; }
}
