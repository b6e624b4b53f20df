/*
 * Summons a guest when the item is held or tapped, and sends the guest away when time is up, on
 * another tap or when the item is removed. StartSummon and StopSummon only pass the request to
 * summoning, which answers through OnArrive and OnLeave. Those handlers switch the look and the
 * timer, so both follow its events, not the request.
 */
namespace Marigold.Game;

/// <summary>An item that summons a guest for a while, such as a flute that calls a lion.</summary>
public sealed class Item_Summon : Item
{
    public ItemSummoning summoning = new();
    public string summonAnimationState = "idle";

    /// <summary>Seconds that the guest stays.</summary>
    public float summonDuration;

    /// <summary>Whether a tap summons the guest, and whether another tap sends the guest away.</summary>
    public bool clickToSummon;
    /// <summary>
    /// Has no effect unless clickToSummon is set too, because OnObjectClick returns before reading
    /// it.
    /// </summary>
    public bool clickAgainToStopSummon;

    public void StartSummon(bool playAnimate)
    {
        if (summoning.Begin(this, Work, playAnimate) && playAnimate)
        {
            anim?.Play(summonAnimationState);
        }
    }

    public void StopSummon(bool playAnimate) => summoning.Dismiss(playAnimate);

    protected override void InitItem()
    {
        base.InitItem();
        SetSpecialLook(summoning.Look, false);
        summoning.OnArrive.Add(OnArrive);
        summoning.OnLeave.Add(OnLeave);
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        // Being held summons the guest even if clickToSummon is off.
        if (State == ObjectState.Hold)
        {
            summoning.BeginIfStillHeld(this, () => StartSummon(playAnimate: true));
        }
    }

    protected override void OnObjectClick()
    {
        base.OnObjectClick();
        if (!clickToSummon || State is not (ObjectState.Idle or ObjectState.Keep or ObjectState.Hold))
        {
            return;
        }
        if (summoning.Guest is null)
        {
            StartSummon(playAnimate: true);
        }
        else if (clickAgainToStopSummon)
        {
            StopSummon(playAnimate: true);
        }
    }

    protected override void OnObjectRemove() => StopSummon(playAnimate: true);

    private void OnArrive()
    {
        SetSpecialLook(summoning.Look, true);
        Invoke(OnTimeOver, summonDuration);
    }

    private void OnLeave()
    {
        SetSpecialLook(summoning.Look, false);
        // A timer left running would cut the next visit short: with a duration of 10, if one guest
        // leaves at 4 and another arrives at 6, the second would go at 10, after only 4 seconds.
        CancelInvoke(OnTimeOver);
    }

    private void OnTimeOver() => StopSummon(playAnimate: true);
}
