namespace Marigold.Game;

// At nightfall some animals lie down where they are. They get up when the day turns again, or when somebody taps them.
public partial class Animal
{
    private bool fellAsleepAtNight;

    /// <summary>Has fallen asleep where it was, and can be carried elsewhere.</summary>
    internal bool IsNapping => State == ObjectState.Sleep && Holder is null or IdleSpot;

    internal override bool IsAtRest => base.IsAtRest || (IsNapping && !IsDoingSomething);

    /// <summary>Falls asleep where it is.</summary>
    public void LightSleep()
    {
        if (Holder is not SleepSpot)
        {
            fellAsleepAtNight = World.IsNight;
            SleepState(true);
        }
    }

    /// <summary>Gets up; whoever lies in a bed goes on sleeping.</summary>
    public void WakeUp()
    {
        if (Holder is not SleepSpot)
        {
            Enter(Holder is GuestSpot spot ? spot.GuestState : PreviousState, true);
        }
    }

    internal override void FeelTimeCycle()
    {
        if (Object.GetInParents<Area>() is null)
        {
            return; // only on show
        }
        if (State == ObjectState.Sleep)
        {
            if (fellAsleepAtNight != World.IsNight) // else the child has only come back into the room
            {
                WakeUp();
            }
        }
        else if (Mind.IsOpen)
        {
            base.FeelTimeCycle();
            if (Stage.Random.Happens(World.IsNight ? data.SleepOnNightChance : data.SleepOnDayChance))
            {
                LightSleep();
            }
        }
    }
}
