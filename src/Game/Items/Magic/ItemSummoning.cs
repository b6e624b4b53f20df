using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

/// <summary>How an item summons a guest, and how the item looks while the guest is there.</summary>
public sealed class ItemSummoning : Summoning
{
    /// <summary>Seconds that the item has to be held before it summons.</summary>
    private const float HoldTime = 0.5f;

    /// <summary>How far in front of the item the guest appears.</summary>
    private const float FrontOffset = 10;

    /// <summary>Effect and sound played while the item summons.</summary>
    public ParticleEffect? summonEffect;
    public Sound? summonShotSound;

    /// <summary>Seconds until the guest appears.</summary>
    public float summonDelay = 1;

    /// <summary>Whether the item summons when a person takes it in hand.</summary>
    public bool holdToSummon;

    public SceneObject? duringSummonObject;
    public ParticleEffect? duringSummonLoopEffect;
    public Sound? duringSummonLoopSound;

    /// <summary>Raised when the guest has appeared.</summary>
    public Event OnArrive { get; } = new();

    internal SpecialLook Look => new(duringSummonObject, duringSummonLoopEffect, duringSummonLoopSound);

    /// <summary>Starts summoning, unless a guest is already there.</summary>
    /// <param name="work">The item's activity, so that it does nothing else meanwhile.</param>
    /// <param name="isWanted">Whether the guest is still wanted. Checked just before they appear.</param>
    internal bool Begin(Item caller, TimedAct work, bool playAnimate, Func<bool>? isWanted = null)
    {
        if (Guest is not null || !caller.IsUsable)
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
            if (caller.IsInArea && isWanted?.Invoke() != false)
            {
                Arrive(caller, playAnimate);
            }
        });
    }

    /// <summary>
    /// Summons if a person still holds the item after a moment, unless a guest is there now. Call this when a hand takes the item.
    /// </summary>
    internal void BeginIfStillHeld(Item caller, Action begin)
    {
        if (holdToSummon && Guest is null)
        {
            caller.Stage.Tweens.Delay(HoldTime, caller.DelayedCall, () =>
            {
                if (caller.Holder?.Owner is Human) // not a mannequin
                {
                    begin();
                }
            });
        }
    }

    private void Arrive(Item caller, bool playAnimate)
    {
        var carrier = (caller.Holder as HeldPoint)?.Owner as DraggableObject ?? caller;
        Summon(caller, caller.Axis.Position with { Y = carrier.GetBasePosition().Y - FrontOffset }, playAnimate);
        if (Guest is { } guest)
        {
            // Next to the item and its holder, on the side with more room: in front of them, the guest would hide them.
            bool isNearEnd = caller.GetAreaParent() is { } area
                && area.DraggableObjectParent.ToLocalPoint(carrier.Position).X > area.AreaLength / 2;
            float side = isNearEnd ? -1 : 1;
            float holderDistance = MathF.Max(side * (carrier.Position.X - caller.Axis.Position.X), 0);
            float distance = holderDistance + carrier.GetRightExtents(true) + guest.GetRightExtents(true);
            guest.Position += new Vector3(side * distance, 0, 0);
            caller.PutDown(guest, playAnimate);
            OnArrive.Raise();
        }
    }
}
