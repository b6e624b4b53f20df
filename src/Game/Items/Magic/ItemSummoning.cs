using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How a thing calls somebody, and how it looks as long as he is there.</summary>
public sealed class ItemSummoning : Summoning
{
    /// <summary>So long it has to be in somebody's hand.</summary>
    private const float HoldTime = 0.5f;

    /// <summary>He appears so far before it.</summary>
    private const float Before = 10;

    /// <summary>What is seen and heard while it calls.</summary>
    public ParticleEffect? summonEffect;
    public Sound? summonShotSound;

    /// <summary>Seconds until somebody comes.</summary>
    public float summonDelay = 1;

    /// <summary>Whoever takes it into her hand calls with it.</summary>
    public bool holdToSummon;

    public SceneObject? duringSummonObject;
    public ParticleEffect? duringSummonLoopEffect;
    public Sound? duringSummonLoopSound;

    /// <summary>Somebody has come.</summary>
    public Event OnArrive { get; } = new();

    internal SpecialLook Look => new(duringSummonObject, duringSummonLoopEffect, duringSummonLoopSound);

    /// <summary>Begins to call, unless somebody is there already.</summary>
    /// <param name="work">That of the caller: meanwhile it does nothing else.</param>
    /// <param name="isWanted">Asked when he is about to come.</param>
    internal bool Begin(Item caller, TimedAct work, bool playAnimate, Func<bool>? isWanted = null)
    {
        if (Guest is not null || caller.IsDoingSomething || caller.IsStackParent)
        {
            return false;
        }
        if (playAnimate)
        {
            caller.PlayEffect(summonEffect, loop: false);
            caller.PlayShotSound(summonShotSound);
        }
        return work.Begin(caller, summonDelay, () =>
        {
            if (isWanted is null || isWanted())
            {
                Arrive(caller, playAnimate);
            }
        });
    }

    /// <summary>To be called when the thing comes into a hand.</summary>
    internal void BeginSoon(Item caller, Action begin)
    {
        if (holdToSummon)
        {
            caller.Stage.Tweens.Delay(HoldTime, caller.DelayedCall, () =>
            {
                if (caller.State == ObjectState.Hold)
                {
                    begin();
                }
            });
        }
    }

    private void Arrive(Item caller, bool playAnimate)
    {
        var stands = (caller.Holder as HeldPoint)?.Owner as DraggableObject ?? caller;
        Call(caller, caller.Axis.Position with { Y = stands.GetBasePosition().Y - Before }, playAnimate);
        if (Guest is { } guest)
        {
            // Beside it, where the room is: else nobody could reach the thing again.
            float aside = stands.GetRightExtents(true) + guest.GetRightExtents(true);
            bool isNearEnd = caller.GetAreaParent() is { } area && area.DraggableObjectParent.ToLocalPoint(stands.Position).X > area.AreaLength / 2;
            guest.Position += new Vector3(isNearEnd ? -aside : aside, 0, 0);
            caller.PutDown(guest, playAnimate);
            OnArrive.Raise();
        }
    }
}
