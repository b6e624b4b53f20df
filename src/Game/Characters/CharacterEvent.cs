using Marigold.Engine;

namespace Marigold.Game;

/// <summary>What happens to a character, as the character itself sees it.</summary>
public abstract class CharacterEvent
{
    internal abstract void TriggerOnClick(Character who);

    internal abstract void TriggerOnDragStart(Character who);

    internal abstract void TriggerOnDragEnd(Character who);

    internal abstract void TriggerOnTouchStart(Character who);

    internal abstract void TriggerOnTouchEnd(Character who);

    internal abstract void TriggerOnStateChange(Character who, bool playAnimate);
}

/// <summary>What happens to one kind of character, for whoever holds or watches it.</summary>
public abstract class CharacterEvent<T> : CharacterEvent where T : Character
{
    public Event<T> OnClick { get; } = new();
    public Event<T> OnDragStart { get; } = new();
    public Event<T> OnDragEnd { get; } = new();
    public Event<T> OnTouchStart { get; } = new();
    public Event<T> OnTouchEnd { get; } = new();

    /// <summary>Also tells whether the change is animated.</summary>
    public Event<T, bool> OnStateChange { get; } = new();

    internal override void TriggerOnClick(Character who) => OnClick.Raise((T)who);

    internal override void TriggerOnDragStart(Character who) => OnDragStart.Raise((T)who);

    internal override void TriggerOnDragEnd(Character who) => OnDragEnd.Raise((T)who);

    internal override void TriggerOnTouchStart(Character who) => OnTouchStart.Raise((T)who);

    internal override void TriggerOnTouchEnd(Character who) => OnTouchEnd.Raise((T)who);

    internal override void TriggerOnStateChange(Character who, bool playAnimate) => OnStateChange.Raise((T)who, playAnimate);
}
