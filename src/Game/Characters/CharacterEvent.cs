using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What happens to one kind of character, for whoever holds or watches it.</summary>
public abstract class CharacterEvent<T> where T : Character
{
    public Event<T> OnClick { get; } = new();
    public Event<T> OnDragStart { get; } = new();
    public Event<T> OnDragEnd { get; } = new();
    public Event<T> OnTouchStart { get; } = new();
    public Event<T> OnTouchEnd { get; } = new();

    /// <summary>Carries whether the change is played, or simply there.</summary>
    public Event<T, bool> OnStateChange { get; } = new();
}
