namespace Marigold.Game;

/// <summary>Calls somebody for a while: a flute its lion, an orb a fairy. Another tap sends him home.</summary>
public sealed class Item_Summon : Item
{
    public ItemSummoning summoning = new();
    public string summonAnimationState = "idle";

    /// <summary>So many seconds he stays.</summary>
    public float summonDuration;

    /// <summary>What a tap does.</summary>
    public bool clickToSummon;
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
        summoning.OnArrive.Add(BeginVisit);
        summoning.OnLeave.Add(EndVisit);
    }

    protected override void OnStateChanged(bool playAnimate)
    {
        base.OnStateChanged(playAnimate);
        if (State == ObjectState.Hold)
        {
            summoning.BeginSoon(this, () => StartSummon(playAnimate: true));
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

    private void BeginVisit()
    {
        SetSpecialLook(summoning.Look, true);
        Invoke(EndTime, summonDuration);
    }

    private void EndVisit()
    {
        SetSpecialLook(summoning.Look, false);
        CancelInvoke(EndTime);
    }

    private void EndTime() => StopSummon(playAnimate: true);
}
