using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The first that a child sees: the palace, and who waits before it.</summary>
public sealed class HomeScreen : Component
{
    [Required] public SceneObject EffectParent { get; set; } = null!;
    public Sound? ScreenMusic { get; set; }
}
