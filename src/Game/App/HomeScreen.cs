using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The start screen: the palace with a few characters in front of it.</summary>
public sealed class HomeScreen : Component
{
    [Required] public SceneObject EffectParent { get; set; } = null!;
    public Sound? ScreenMusic { get; set; }
}
