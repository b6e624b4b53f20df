using System.Numerics;
using Marigold.Engine;

namespace Marigold.Game;

// Who holds it, and how it comes and goes: in one order, whether a spot, a hand or a hook takes it. There is one holder at most.
public abstract partial class DraggableObject
{
    internal const float SettleTime = 0.5f;

    /// <summary>So far from the middle of a body its hands are.</summary>
    private const float AtSide = 25;

    /// <summary>While it comes, it is drawn over all that stands there already.</summary>
    private const int Topmost = 100;

    private ObjectState looseState;

    /// <summary>The way to its place. A tap starts it again, but not what the tap has set going.</summary>
    private Tween? glide;
    private HeldPlace goal;
    private Vector2 lag;

    /// <summary>Who sees it carried about.</summary>
    internal List<Senses> Onlookers { get; } = [];

    /// <summary>It sets off for its place with whoever holds it, which is so far away.</summary>
    public Event<float> Settling { get; } = new();

    /// <summary>It has glided to its place with whoever holds it.</summary>
    public Event<DraggableObject> Settled { get; } = new();

    /// <summary>It is at its place long before the glide ends. What is seen of it takes all the time, and is so far behind.</summary>
    internal Vector2 Lag => glide is { IsRunning: true } ? lag : default;

    public IHolder? Holder { get; private set; }
    public bool IsHasParent => Holder is not null;
    public virtual ObjectState State => looseState;

    public virtual void Enter(ObjectState next, bool playAnimate)
    {
        looseState = next;
        RefreshState(playAnimate);
    }

    /// <summary>Whether that is on it or held by it, also while a finger has taken that up. Nobody can be held by what he carries.</summary>
    internal bool Carries(SceneObject other)
    {
        for (var at = other.GetInParents<DraggableObject>(); at is not null; at = at.Holder?.Owner.Object.GetInParents<DraggableObject>())
        {
            if (at.Object.IsBelow(Object))
            {
                return true;
            }
        }
        return false;
    }

    /// <summary>Leaves whoever holds it.</summary>
    public void ReleaseParent() => Holder?.LetGo(this, true);

    /// <summary>Puts something down at the feet of whoever carries all of this. Who stands on a cloud puts it down there, too.</summary>
    public override void PutDown(DraggableObject thing, bool playAnimate = true) => PutDown(thing, playAnimate, isBeside: false);

    /// <summary>At the feet it would hide what has come instead of it.</summary>
    public override void PutAway(DraggableObject thing, bool playAnimate) => PutDown(thing, playAnimate, isBeside: true);

    private void PutDown(DraggableObject thing, bool playAnimate, bool isBeside)
    {
        var carrier = GetDragObjectParent();
        var ground = carrier.Holder as HoldingSpot;
        bool isShared = ground is IdleSpot or WaterArea || (ground is KeepSpot && thing is Item);
        float foot = carrier.GetBasePosition().Y - thing.GetSize().Z;
        bool hasFloor = isShared || foot >= Floor.BottomLine; // else it would be hidden itself
        thing.Drop(foot, isShared, playAnimate);
        if (playAnimate && (isBeside || !hasFloor))
        {
            thing.CarryAside(WayBeside(carrier, thing));
        }
        if (isShared && playAnimate)
        {
            Stage.Tweens.Delay(SettleTime, thing.Object.Id, () => ground!.AddChild(thing, playAnimate));
        }
        else if (isShared)
        {
            ground!.AddChild(thing, playAnimate);
        }
    }

    /// <summary>To the side from which it comes, or to where more of the room is seen, and seldom to where the last one lies.</summary>
    private float WayBeside(DraggableObject carrier, DraggableObject thing)
    {
        float offset = thing.Position.X - carrier.Position.X;
        float side = MathF.Abs(offset) > AtSide ? offset : Stage.Camera!.Position.X - carrier.Position.X;
        float room = (carrier.GetSize().X + thing.GetSize().X) / 2 * Stage.Random.Range(1f, 2f);
        return (side < 0 ? -room : room) - offset;
    }

    /// <summary>What it holds goes into the dock with it, or stays and only gives up what it holds itself.</summary>
    /// <param name="registeredOnly">Only those of whom there is one.</param>
    protected static void Collect(DraggableObject held, bool registeredOnly, bool playAnimate)
    {
        if (World.IsAuthentication(held) || (held.AllowCollect && !registeredOnly))
        {
            GameManager.GetPlayScreen()?.dockPanel?.AddAtIndex(held, 0, cacheMode: false, playAnimate);
        }
        else
        {
            held.CollectChildObject(registeredOnly, playAnimate);
        }
    }

    /// <summary>Goes over to a holder, who lays it out afterwards.</summary>
    internal void ComeTo(IHolder holder, ObjectState state, bool playAnimate)
    {
        Stage.Tweens.Kill(Object.Id);
        ReleaseParent();
        Holder = holder;
        ChildMode();
        Enter(state, playAnimate);
        DisableFocusZPosition();
        GetAreaParent()?.Memo(this);
    }

    /// <summary>Is loose in its area again, at the place where it is.</summary>
    internal void ComeLoose(bool playAnimate)
    {
        Holder = null;
        if (IsDestroyed)
        {
            return;
        }
        Stage.Tweens.Kill(Object.Id);
        ComeOut();
        Flip(InvertScaleOnDrag ? Object.LocalScale.X : 1, false);
        NormalMode();
        Enter(ObjectState.Idle, playAnimate);
        GetAreaParent()?.Memo(this);
    }

    /// <summary>Is drawn among the loose things, such as under a finger.</summary>
    internal void ComeOut()
    {
        SetSortingOrder(0);
        Object.SetParent(GetAreaParent()?.DraggableObjectParent);
    }

    /// <summary>Where it stands there, or will as soon as it has glided there; nowhere if it belongs somewhere else.</summary>
    internal Vector3? PlaceIn(SceneObject home) =>
        glide is { IsRunning: true } ? (goal.Home == home ? goal.At : null)
        : Object.Parent == home ? LocalPosition
        : null;

    /// <summary>Goes to its place with its holder: glides there, or is there at once.</summary>
    internal void Settle(HeldPlace place, bool playAnimate, Action<DraggableObject, bool> settled)
    {
        glide?.Kill();
        goal = place;
        if (!playAnimate)
        {
            Arrive(place);
            settled(this, false);
            return;
        }
        var home = place.Home;
        if (place.MaskOffset == 0)
        {
            Object.SetParent(home);
            SetSortingOrder(place.Dives ? 0 : Topmost);
            RefreshScale(true); // a baby's hats are smaller
        }
        else
        {
            ComeOut();
        }
        Face(place);
        RefreshRotation(true); // seen from a mirrored bed it lies the other way round
        float depth = place.MaskOffset == 0 ? home.ToWorldPoint(place.At).Z : home.Position.Z + place.MaskOffset;
        Position = Position with { Z = depth };
        Settling.Raise(Vector2.Distance(Position.AsVector2(), home.ToWorldPoint(place.At.AsVector2())));
        var start = Position.AsVector2();
        lag = default;
        glide = Stage.Tweens.Value(0, 1, SettleTime, Object.Id, share =>
        {
            var target = home.ToWorldPoint(place.At.AsVector2()); // it may be carried about meanwhile
            Position = new(Vector2.Lerp(Position.AsVector2(), target, share), depth);
            lag = Vector2.Lerp(start, target, share) - Position.AsVector2();
        }).Then(() =>
        {
            Arrive(place);
            OnSettled();
            settled(this, true);
        });
    }

    protected virtual void OnSettled() => Settled.Raise(this);

    protected override void OnDestroy()
    {
        Holder?.LetGo(this, false);
        base.OnDestroy();
    }

    private void Arrive(HeldPlace place)
    {
        Object.SetParent(place.Home);
        LocalPosition = place.At;
        Face(place);
        RefreshRotation(false);
        RefreshScale(false);
        SetSortingOrder(0);
    }

    /// <summary>Looks where its place looks.</summary>
    private void Face(HeldPlace place)
    {
        bool isMirrored = place.Home.Scale.X < 0;
        if (isMirrored || place.TurnsGuest)
        {
            Flip(isMirrored && Object.Parent != place.Home ? -1 : 1, false);
        }
    }
}
