using Marigold.Engine;

namespace Marigold.Game;

// At nightfall some animals lie down where they are. They get up when the day turns again, or when somebody taps them.
public sealed partial class Animal
{
    /// <summary>On the ground, on a seat, in the water or on a rope; not asleep, and in nobody's hand.</summary>
    private bool IsAwake => State is ObjectState.Idle or ObjectState.Sit or ObjectState.Swim or ObjectState.Cling;

    /// <summary>Falls asleep where it is.</summary>
    public void LightSleep() => SleepState(true);

    public void WakeUp() => Enter(PreviousState, true);

    protected override void OnAwake()
    {
        WhileListening(GameEvent.SwitchTimeCycle, () => Stage.Tweens.Delay(World.TurnOfDay, DelayedCall, HandleTimeCycle));
        base.OnAwake();
    }

    protected override void OnObjectEnable() => HandleTimeCycle();

    protected override void OnObjectClick()
    {
        if (State == ObjectState.Sleep)
        {
            WakeUp();
            faceAnim!.Play("frightened");
        }
        base.OnObjectClick();
    }

    private void HandleTimeCycle()
    {
        float chance = World.IsNight ? data.SleepOnNightChance : data.SleepOnDayChance;
        if (State == ObjectState.Sleep)
        {
            WakeUp();
        }
        else if (IsAwake && Stage.Random.Range(0f, 100f) < chance)
        {
            LightSleep();
        }
    }
}
