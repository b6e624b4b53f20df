using Marigold.Engine;

namespace Marigold.Game;

/// <summary>The two screens, home and play, of which one is shown.</summary>
public sealed class GameScreen
{
    public PlayScreen play = new();

    public ScreenType CurrentScreen { get; private set; } = ScreenType.Play;

    public SceneObject? EffectParent => play.effectParent;

    public void Init() => play.Init();

    public void Open() => play.Open();
}
