using Marigold.Engine;

namespace Marigold.Game;

/// <summary>A component that can hear of what happens in the game.</summary>
public abstract class GameListener : Component
{
    /// <summary>Calls the handler at each such event, as long as the component is enabled.</summary>
    protected void WhileListening(GameEvent heard, Action handler) =>
        WhileEnabled(() => GameManager.StartListening(heard, handler), () => GameManager.StopListening(heard, handler));
}
