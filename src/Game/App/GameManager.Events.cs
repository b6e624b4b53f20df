using Marigold.Engine;

namespace Marigold.Game;

// Game-wide events. They carry no data: listeners read what they need.
public sealed partial class GameManager
{
    private readonly Event[] events = [.. Enum.GetValues<GameEvent>().Select(_ => new Event())];

    public static void StartListening(GameEvent gameEvent, Action handler) => Live?.events[(int)gameEvent].Add(handler);

    public static void StopListening(GameEvent gameEvent, Action handler) => Live?.events[(int)gameEvent].Remove(handler);

    public static void TriggerEvent(GameEvent gameEvent) => Live?.events[(int)gameEvent].Raise();
}
