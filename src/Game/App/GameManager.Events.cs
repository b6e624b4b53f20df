using Marigold.Engine;

namespace Marigold.Game;

// Events for everybody. They carry no data: a listener reads what it needs.
public sealed partial class GameManager
{
    private readonly Event[] events = [.. Enum.GetValues<GameEvent>().Select(_ => new Event())];

    public static void StartListening(GameEvent heard, Action handler) => Live?.events[(int)heard].Add(handler);

    public static void StopListening(GameEvent heard, Action handler) => Live?.events[(int)heard].Remove(handler);

    public static void TriggerEvent(GameEvent raised) => Live?.events[(int)raised].Raise();
}
