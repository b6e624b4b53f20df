using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The screen on which the world is played with.</summary>
public sealed partial class PlayScreen
{
    public SceneObject? screenObject;

    /// <summary>Where effects of the interface belong.</summary>
    public SceneObject? effectParent;

    private UiMode uiMode;

    public UiMode UiMode => uiMode;

    public void Init() => screenCamera = GameManager.GetMainCamera();
}
