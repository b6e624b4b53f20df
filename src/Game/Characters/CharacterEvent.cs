/*
 * Lets Character announce touches, drags, clicks and state changes without knowing its concrete
 * kind, while subscribers receive that kind already typed. Character passes itself to the untyped
 * triggers through its Events property; the generic class casts it to T and raises the matching
 * event.
 */
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>Raises the events of a character, whatever kind they are.</summary>
public abstract class CharacterEvent
{
    internal abstract void TriggerOnClick(Character character);

    internal abstract void TriggerOnDragStart(Character character);

    internal abstract void TriggerOnDragEnd(Character character);

    internal abstract void TriggerOnTouchStart(Character character);

    internal abstract void TriggerOnTouchEnd(Character character);

    internal abstract void TriggerOnStateChange(Character character, bool playAnimate);
}

/// <summary>The events of one kind of character.</summary>
public abstract class CharacterEvent<T> : CharacterEvent where T : Character
{
    public Event<T> OnClick { get; } = new();
    public Event<T> OnDragStart { get; } = new();
    public Event<T> OnDragEnd { get; } = new();
    public Event<T> OnTouchStart { get; } = new();
    public Event<T> OnTouchEnd { get; } = new();

    /// <summary>The second argument is whether the change is animated.</summary>
    public Event<T, bool> OnStateChange { get; } = new();

    /// <summary>
    /// As in the other overrides, the cast throws before a handler runs unless the character is a
    /// T, so a character's Events property must return events for its own class or a base of it.
    /// </summary>
    internal override void TriggerOnClick(Character character) => OnClick.Raise((T)character);

    internal override void TriggerOnDragStart(Character character) => OnDragStart.Raise((T)character);

    internal override void TriggerOnDragEnd(Character character) => OnDragEnd.Raise((T)character);

    internal override void TriggerOnTouchStart(Character character) => OnTouchStart.Raise((T)character);

    internal override void TriggerOnTouchEnd(Character character) => OnTouchEnd.Raise((T)character);

    /// <summary>
    /// Character.Enter calls this after base.Enter and RefreshCommands, without comparing old and
    /// new states, so entering Idle twice raises it twice. InitObject gets here too, through
    /// IdleState(false).
    /// </summary>
    internal override void TriggerOnStateChange(Character character, bool playAnimate) => OnStateChange.Raise((T)character, playAnimate);
}
