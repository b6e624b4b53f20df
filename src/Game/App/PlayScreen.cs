using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Whether the play screen is there for playing, or shows its menu.</summary>
public enum UiMode
{
    Normal,
    Menu,
}

/// <summary>The screen on which the world is played with.</summary>
public sealed partial class PlayScreen
{
    /// <summary>Where effects of the interface belong.</summary>
    public SceneObject? effectParent;

    public UiMode UiMode { get; private set; }

    public void Init() => screenCamera = GameManager.GetMainCamera();
}
