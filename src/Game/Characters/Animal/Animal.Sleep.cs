namespace Marigold.Game;

// When night comes, some animals fall asleep where they are. They wake up in the morning, when the player comes back to
// the area, or when they are tapped.
public partial class Animal
{
    /// <summary>Also true while the animal sleeps outside of a bed.</summary>
    internal override bool IsAtRest =>
        base.IsAtRest || (State == ObjectState.Sleep && !IsDoingSomething && Holder is null or IdleSpot);

    /// <summary>Lets the animal fall asleep where they are.</summary>
    public void LightSleep()
    {
        if (Holder is not SleepSpot)
        {
            SleepState(true);
        }
    }

    /// <summary>Wakes the animal, unless they lie in a bed.</summary>
    public void WakeUp()
    {
        if (Holder is not SleepSpot)
        {
            Enter(Holder switch { null => ObjectState.Idle, GuestSpot spot => spot.GuestState, _ => ObjectState.Hold }, true);
        }
    }

    internal override void OnTimeCycle()
    {
        if (State == ObjectState.Sleep)
        {
            WakeUp();
        }
        else if (Mind.CanHaveWants)
        {
            base.OnTimeCycle();
            if (Stage.Random.Happens(World.IsNight ? data.SleepOnNightChance : data.SleepOnDayChance))
            {
                LightSleep();
            }
        }
    }
}
