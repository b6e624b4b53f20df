using Marigold.Engine;

namespace Marigold.Game;

/// <summary>One of the places of the palace, wider than the screen, with everything that stands and lies in it.</summary>
public sealed partial class Area : GameListener
{
    /// <summary>The loose things stand between 0 and this.</summary>
    public float AreaLength { get; set; } = 2000;
    public AreaId AreaId { get; set; } = (AreaId)(-1);
    public Sound? dayMusic;
    public Sound? nightMusic;

    /// <summary>Where the effects of the things in it belong.</summary>
    [Required] public SceneObject EffectParent { get; set; } = null!;
    [Required] public SceneObject EnvironmentParent { get; set; } = null!;

    /// <summary>Holds the loose things; places in the area are places in its space.</summary>
    [Required] public SceneObject DraggableObjectParent { get; set; } = null!;

    public bool IsInParent(SceneObject child) => child.IsBelow(Object);

    public Sound? GetMusic() => World.IsNight ? nightMusic : dayMusic;
}
