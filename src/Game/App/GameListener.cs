using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A component that can listen to game events.</summary>
public abstract class GameListener : Component
{
    /// <summary>Calls the handler at each such event while the component is enabled.</summary>
    protected void WhileListening(GameEvent gameEvent, Action handler) =>
        WhileEnabled(() => GameManager.StartListening(gameEvent, handler), () => GameManager.StopListening(gameEvent, handler));
}
