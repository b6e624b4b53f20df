using Marigold.Engine;

namespace Marigold.Game;

public enum ScreenType
{
    Home,
    Play,
}

/// <summary>The screens of the game, of which one is shown.</summary>
public sealed class GameScreen
{
    public PlayScreen play = new();

    public ScreenType CurrentScreen { get; private set; } = ScreenType.Play;

    public SceneObject? EffectParent => play.effectParent;

    public void Init() => play.Init();
}
